import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { GroupTabs } from '@/components/dashboards/GroupTabs';
import { SideRow } from '@/components/dashboards/SideRow';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import type { Manager, ScoreCard } from './records';
import { getVarianceColor, writeVariance } from './variance';

const GREEN = '#C8FFCA';
const RED = '#FFE5E5';

const SHORT_TITLES: Record<string, string | undefined> = {
  'Extreme Deliveries': '> 45 mins',
  'Delivery < 20 mins': '< 20 mins',
  'Critical Concerns': 'Concerns',
};

/** The role, the first two stores and the number of the others. */
const getPost = ({ role, storeIds }: Manager) => {
  const stores = asList(storeIds);
  const listed =
    stores.length > 2 ? `${stores[0]}, ${stores[1]}, +${stores.length - 2}` : stores.join(',  ');
  return [role, listed].filter(Boolean).join(' ');
};

const ManagerHeader = ({ item }: { item: Manager }) => (
  <Touchable
    testID="managerHeader"
    onPress={() => navigate(NAVIGATION.MANAGERDETAILS, { item })}
    style={styles.header}
  >
    <Image source={Images.storeBeat.personIcon} style={styles.picture} />
    <View style={styles.names}>
      <CText look="subtitle" textMessage={item.name} numberOfLines={1} />
      <CText look="caption" textMessage={getPost(item)} numberOfLines={1} />
    </View>
    <Image source={Images.images.arrow.rightArrowIcon} resizeMode="contain" style={styles.arrow} />
  </Touchable>
);

const ManagerVariance = ({ item }: { item: Manager }) => (
  <SideRow>
    {asList(item.metricsDetails).map(({ label, variance }, index) => {
      const [color, background] =
        Number(variance) > 0 ? [colors.greenText, GREEN] : [colors.danger, RED];
      return (
        <View key={index} style={[styles.chip, { backgroundColor: background }]}>
          <CText look="caption" color={colors.charcoal} textMessage={label} />
          <CText
            look="strong"
            color={readable(color, background)}
            textMessage={writeVariance(variance)}
          />
        </View>
      );
    })}
  </SideRow>
);

const ManagerFooter = ({ scoreCardDetails }: { scoreCardDetails?: ScoreCard }) => (
  <View style={styles.scores}>
    {asList(scoreCardDetails?.scoreCardCategoryDetailsList).map(({ title, data }, index) => {
      const { value, variance } = asList(data)[0] ?? {};
      return (
        <View key={index} style={styles.score}>
          <CText look="caption" textMessage={SHORT_TITLES[title ?? ''] ?? title} />
          <CText look="strong" textMessage={value ?? '-'} />
          <CText
            look="caption"
            color={readable(getVarianceColor(variance))}
            textMessage={writeVariance(variance)}
          />
        </View>
      );
    })}
  </View>
);

/** A manager with the figures of their stores. */
export const ManagerListItem = memo(({ item }: { item: Manager }) => {
  const periods = asList(item.scoreCardDetails);
  const [selected, setSelected] = useState(0);
  return (
    <Card testID="managerCard" style={styles.card}>
      <ManagerHeader item={item} />
      {asList(item.metricsDetails).length > 0 ? <ManagerVariance item={item} /> : null}
      {periods.length > 0 ? (
        <>
          <View style={styles.periods}>
            <CText look="label" textMessage={getText('scoreCard')} />
            <View style={styles.tabs}>
              <GroupTabs
                names={periods.map(({ title }) => title)}
                selected={selected}
                onSelect={setSelected}
              />
            </View>
          </View>
          <ManagerFooter scoreCardDetails={periods[selected]} />
        </>
      ) : null}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  picture: { width: 24, height: 24, margin: 4 },
  names: { flex: 1, gap: 2 },
  arrow: { width: 14, height: 14 },
  chip: { gap: 2, minWidth: 100, paddingVertical: 6, paddingHorizontal: 10, borderRadius: 8 },
  periods: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tabs: { flex: 1 },
  scores: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  score: { width: '25%', gap: 2 },
});
