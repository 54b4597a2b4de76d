import { type ReactElement, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Reason } from '@/components/dashboards/FiguresCard';
import { Guard } from '@/components/Guard';
import { Loader } from '@/components/lists/Answer';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import type { Section } from '../state';
import { type Dashboard, openDashboard } from './openDashboard';

export interface FiguresPage {
  /** The server's title. Until it is loaded, the section's title is used. */
  title?: string | null;
  request: Requested<unknown>;
  figures: ReactElement;
  /** The section of the dashboard that a tap opens. */
  section: Section;
}

interface Props {
  /** Null keeps a page's place, so that the selected page doesn't change while others load. */
  pages: readonly [FiguresPage, ...(FiguresPage | null)[]];
  /** The dashboard that a tap opens. */
  route: Dashboard;
}

interface ArrowProps {
  name: string;
  isBack?: boolean;
  onPress: () => void;
}

const Arrow = ({ name, isBack = false, onPress }: ArrowProps) => (
  <Touchable aria-label={name} onPress={onPress} style={styles.arrow}>
    <Image
      source={Images.images.arrow.rightArrow}
      tintColor={colors.themeColor}
      style={[styles.picture, isBack && styles.back]}
    />
  </Touchable>
);

/** Figures on several pages with arrows to turn them. */
export const PerformanceCard = ({ pages, route }: Props) => {
  const [index, setIndex] = useState(0);
  const current = pages[index] ? index : 0;
  const { title, request, figures, section } = pages[current] ?? pages[0];
  const { isLoading } = request;
  const hasFigures = !isEmpty(request.data);
  const turn = (by: number) => {
    let next = current;
    do next = (next + by + pages.length) % pages.length;
    while (!pages[next]);
    setIndex(next);
  };
  return (
    <Card testID="PerformanceCard" aria-busy={isLoading} style={styles.card}>
      <View style={styles.header}>
        <Arrow isBack name="Previous figures" onPress={() => turn(-1)} />
        <CText
          look="subtitle"
          role="heading"
          aria-live="polite"
          textMessage={title || section.cardName}
          numberOfLines={2}
          style={styles.title}
        />
        <Arrow name="Next figures" onPress={() => turn(1)} />
        <OloHWButton
          testID="detailsBtn"
          label="Details"
          displayIcon
          onPress={() => openDashboard(route, section)}
        />
      </View>
      <View style={[styles.figures, isLoading && hasFigures && styles.old]}>
        {hasFigures ? (
          <Guard key={current}>{figures}</Guard>
        ) : isLoading ? (
          <Loader />
        ) : (
          <Reason request={request} />
        )}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8, marginHorizontal: 16 },
  // The arrows don't move with the length of the title.
  header: { flexDirection: 'row', alignItems: 'center', marginLeft: -8 },
  title: { flex: 1, textAlign: 'center' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  picture: { width: 14, height: 14, resizeMode: 'contain' },
  back: { transform: [{ rotate: '180deg' }] },
  // Keeps the height when the page changes.
  figures: { gap: 8, minHeight: 150 },
  old: { opacity: 0.4 },
});
