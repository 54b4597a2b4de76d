import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { CText } from '@/components/CText';
import { Guard } from '@/components/Guard';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { findDeclared } from '@/core/feature';
import type { HomeRequestsName, HomeWidgetProps } from '@/core/home';
import { getText } from '@/core/texts';
import { colors, looks } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { checkShowAllWidget } from './state';

const NAMES: HomeRequestsName[] = getCurrentBrand(BRANDS.TIRVANE)
  ? ['olo']
  : ['olo', 'inventory', 'rainMode'];

const getSections = () =>
  NAMES.flatMap((name) => {
    const Section = findDeclared('homeRequests', name);
    return Section ? [{ name, Section }] : [];
  });

/** What a store can request: all of it for one store, in tabs for all stores of an area. */
export const RequestsWidget = (props: HomeWidgetProps) => {
  const isAllStores = useAppState((state) => checkShowAllWidget(state.homeState));
  const [selected, setSelected] = useState<HomeRequestsName>('olo');
  const sections = getSections();
  const shown = sections.find(({ name }) => name === selected) ?? sections[0];
  if (!shown) return null;

  if (!isAllStores) {
    return sections.map(({ name, Section }) => (
      <Guard key={name} {...props}>
        <Section isAllStores={false} {...props} />
      </Guard>
    ));
  }
  return (
    <View>
      <View style={styles.header}>
        <CText look="strong" role="heading" textMessage="REQUESTS" style={styles.title} />
        {sections.map(({ name }) => (
          <Button
            key={name}
            role="tab"
            aria-selected={name === shown.name}
            text={getText(name)}
            disabled={name !== shown.name}
            onPress={() => setSelected(name)}
            containerStyle={styles.tab}
            disabledContainerStyle={styles.otherTab}
            textStyle={styles.tabText}
            disabledTextStyle={styles.otherTabText}
          />
        ))}
      </View>
      <Guard key={shown.name} {...props}>
        <shown.Section isAllStores {...props} />
      </Guard>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginBottom: 12,
    paddingHorizontal: 16,
  },
  title: {
    flexGrow: 1,
    letterSpacing: 1,
  },
  tab: {
    paddingHorizontal: 12,
    borderRadius: 6,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  otherTab: { borderColor: colors.buttonNewBackgroud, backgroundColor: colors.buttonNewBackgroud },
  tabText: {
    ...looks.caption,
    color: colors.whiteColor,
  },
  otherTabText: { color: colors.grayVariant },
});
