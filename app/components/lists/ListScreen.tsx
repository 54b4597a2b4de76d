import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { BackTitle } from '@/components/headers/BackTitle';
import { Screen } from '@/components/Screen';
import { TabItem } from './TabItem';

interface Props<Type> {
  title: string;
  titleID: string;
  /** Replaces the default, which goes back. */
  onBack?: () => void;
  /** Tabs, if there are several lists. */
  tabs?: readonly { listType: Type; title: string; testID: string }[];
  selected?: Type;
  onSelect?: (listType: Type) => void;
  /** Shows the create button. */
  onCreate?: () => void;
  children: ReactNode;
}

/** A screen with lists of what people have received and sent. */
export const ListScreen = <Type extends string>(props: Props<Type>) => {
  const { title, titleID, onBack, tabs = [], selected, onSelect, onCreate, children } = props;
  return (
    <Screen>
      <BackTitle
        testID={titleID}
        arrowID="goToHome"
        titleID={`${titleID}_Text`}
        title={title}
        look="heading"
        onPress={onBack}
        style={styles.title}
      />
      {tabs.length > 0 ? (
        <View role="tablist" style={styles.tabs}>
          {tabs.map(({ listType, ...tab }) => (
            <TabItem
              key={listType}
              {...tab}
              selected={listType === selected}
              onPress={() => onSelect?.(listType)}
              customTabStyle={styles.tab}
            />
          ))}
        </View>
      ) : null}
      {children}
      {onCreate ? <FloatingButton onPress={onCreate} /> : null}
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { minHeight: 56, paddingHorizontal: 20 },
  tabs: { flexDirection: 'row', gap: 12, marginBottom: 12, paddingHorizontal: 20 },
  tab: { flex: 1 },
});
