/*
 * Draws a titled section with two checkboxes above a card that holds a bar chart and the caller's
 * filters. The section keeps no state: a checkbox reports a changed copy of `raters`, and the
 * parent must pass that back for the tick to move. The bars are computed only when the card calls
 * its child function.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BarChart } from '@/components/charts/BarChart';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { Titled } from '@/components/dashboards/Titled';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { getText } from '@/core/texts';
import type { ChartBar } from '@/core/utils/charts';
import type { Requested } from '@/state/useRequest';
import { RatingsCard } from './RatingsCard';

/** The customers whose tags are counted: those who would recommend the store, and the others. */
export interface Raters {
  promoter: boolean;
  detractor: boolean;
}

/**
 * The choice with both groups ticked.
 */
export const ALL_RATERS: Raters = { promoter: true, detractor: true };

interface Props {
  title: string;
  remark?: string;
  raters: Raters;
  /**
   * Gets a new object with one flag flipped. For example, pressing the first box at true and true
   * reports `promoter` false and `detractor` true. Both may end up false, as nothing here prevents
   * it.
   */
  onChangeRaters: (raters: Raters) => void;
  request: Requested<unknown>;
  /** Called inside the card, whose `Guard` catches damaged data. Without data there are empty bars. */
  getBars: () => ChartBar[];
  /** The filters. */
  children: ReactNode;
}

/** The tags that customers select with their rating, with counts. */
export const TagsCard = (props: Props) => {
  const { title, remark, raters, onChangeRaters, request, getBars, children } = props;
  // The checkboxes are outside the card, so they remain usable whatever state the request is in.
  const { promoter, detractor } = raters;
  return (
    <Titled title={title} remark={remark}>
      <View style={styles.raters}>
        <CCheckbox
          label={getText('promoters')}
          look="label"
          isCheck={promoter}
          onCheckboxPress={() => onChangeRaters({ ...raters, promoter: !promoter })}
        />
        <CCheckbox
          label={getText('detractors')}
          look="label"
          isCheck={detractor}
          onCheckboxPress={() => onChangeRaters({ ...raters, detractor: !detractor })}
        />
      </View>
      <RatingsCard request={request} data={{ getBars }}>
        {() => (
          <>
            <CardTitle
              title={getText('ordersWithTags')}
              aside={<CText look="label" textMessage="%" />}
            />
            <BarChart title={title} bars={getBars()} sections={3} labelWidth={80} />
            <View style={styles.chips}>{children}</View>
          </>
        )}
      </RatingsCard>
    </Titled>
  );
};

const styles = StyleSheet.create({
  raters: { flexDirection: 'row', flexWrap: 'wrap', minHeight: 44, columnGap: 12 },
  chips: { alignItems: 'center', marginTop: 14 },
});
