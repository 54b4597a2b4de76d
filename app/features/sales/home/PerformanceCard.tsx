import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Reason } from '@/components/dashboards/FiguresCard';
import { Guard } from '@/components/Guard';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import type { Section } from '../state';
import { type Dashboard, openDashboard } from './openDashboard';

export interface FiguresPage {
  /** The server's title. Until it is loaded, the section's title is used. */
  title?: string | null;
  request: Requested<unknown>;
  /** The server's entries that the figures are drawn from. */
  entries: unknown;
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

const ARROW = { icon: Images.images.arrow.rightArrow, size: 14, tint: colors.themeColor };

/** Figures on several pages with arrows to turn them. */
export const PerformanceCard = ({ pages, route }: Props) => {
  const [index, setIndex] = useState(0);
  const current = pages[index] ? index : 0;
  const { title, request, entries, figures, section } = pages[current] ?? pages[0];
  const { isLoading } = request;
  const hasFigures = !isEmpty(entries);
  const turn = (by: number) => {
    let next = current;
    do next = (next + by + pages.length) % pages.length;
    while (!pages[next]);
    setIndex(next);
  };
  return (
    <Card testID="PerformanceCard" aria-busy={isLoading} style={styles.card}>
      <View style={styles.header}>
        <IconButton
          {...ARROW}
          name={getText('previousFigures')}
          onPress={() => turn(-1)}
          style={styles.back}
        />
        <CText
          look="subtitle"
          role="heading"
          aria-live="polite"
          textMessage={title || section.cardName}
          numberOfLines={2}
          style={styles.title}
        />
        <IconButton {...ARROW} name={getText('nextFigures')} onPress={() => turn(1)} />
        <OloHWButton
          testID="detailsBtn"
          label={getText('details')}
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
          <Reason
            request={request}
            emptyText={isEmpty(request.data) ? undefined : getText('noDataAvailable')}
          />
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
  back: { transform: [{ rotate: '180deg' }] },
  // Keeps the height when the page changes.
  figures: { gap: 8, minHeight: 150 },
  old: { opacity: 0.4 },
});
