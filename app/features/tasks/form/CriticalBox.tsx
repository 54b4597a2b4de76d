import { CCheckbox } from '@/components/inputs/CCheckbox';
import { getText } from '@/core/texts';

interface Props {
  isTicked: boolean;
  onPress: () => void;
}

export const CriticalBox = ({ isTicked, onPress }: Props) => (
  <CCheckbox
    testID="criticalTask"
    isCheck={isTicked}
    onCheckboxPress={onPress}
    label={getText('taskCriticalMesg')}
    look="body"
    numberOfLines={2}
  />
);
