import { ChoiceList } from '@/components/inputs/ChoiceList';
import type { StopReason } from '../records';

/** With this reason people type their own text. */
export const OTHERS = 'Others';

interface Props {
  data: StopReason[];
  onPress: (reason: StopReason) => void;
}

export const ReasonListComponent = ({ data, onPress }: Props) => (
  <ChoiceList
    entries={data.filter(({ reason }) => reason)}
    getLabel={({ reason }) => reason}
    leadsOn={({ reason, subReasons }) => Boolean(subReasons?.length) || reason === OTHERS}
    onChoose={onPress}
  />
);
