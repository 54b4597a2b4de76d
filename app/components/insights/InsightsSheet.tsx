import { StyleSheet, View } from 'react-native';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { CText } from '@/components/CText';
import { Nothing } from '@/components/lists/Answer';
import { TabBar } from '@/components/lists/TabBar';
import { goBack } from '@/components/sheets/goBack';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import { type Figure, Figures } from './Figures';
import { PERIODS, type Period } from './periods';

const { storesOffline, requestsApproved } = Images.images.home;

type About = Omit<Figure, 'icon'> & Partial<Pick<Figure, 'icon'>>;

interface Props {
  title: string;
  period: Period;
  onSelect: (period: Period) => void;
  /** Opens the requests behind the figures. */
  onViewReport?: () => void;
  request: Pick<Requested<unknown>, 'isLoading' | 'error' | 'reload'>;
  /** How much was switched off in the period. */
  off: About;
  /** How often that was requested. */
  requests: About;
}

/** Shows two figures for a period. */
export const InsightsSheet = (props: Props) => {
  const { title, period, onSelect, onViewReport, request, off, requests } = props;
  const select = (label: string) => {
    const next = PERIODS.find((one) => one.label === label) ?? period;
    if (next !== period && !request.isLoading) onSelect(next);
  };
  return (
    <ScreenContainerHOC flexValue={2.5} isControlledNavigation onClosePress={goBack}>
      <View style={styles.header}>
        <CText look="title" role="heading" textMessage={title} style={styles.title} />
        {onViewReport ? (
          <TextWithArrow dynamicText={getText('viewReport')} handleNavigation={onViewReport} />
        ) : null}
      </View>
      <TabBar tabs={PERIODS.map(({ label }) => label)} selected={period.label} onSelect={select} />
      {request.isLoading || !isEmpty(request.error) ? (
        <Nothing request={request} />
      ) : (
        <View style={styles.figures}>
          <Figures
            figures={[
              { icon: storesOffline, ...off },
              { icon: requestsApproved, ...requests },
            ]}
          />
        </View>
      )}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 20,
  },
  title: { flex: 1 },
  // Matches the height of the loader.
  figures: { minHeight: 120, padding: 20 },
});
