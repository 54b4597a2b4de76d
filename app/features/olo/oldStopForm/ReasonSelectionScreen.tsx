import { useState } from 'react';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { handleRecordUserInteractionForListItem } from '@/core/analytics';
import { getCurrentRouteName, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useChoices } from '@/state/useChoices';
import { useRequest } from '@/state/useRequest';
import { OloSheetTitle } from '../forms/OloSheetTitle';
import { fetchReasonListAction, fetchSubReasonsListAction } from '../state';
import { type ChosenReason, isMaintenance } from './stopForm';

/** Selects a reason. "Maintenance" then asks for a sub-reason. */
export const ReasonSelectionScreen = () => {
  const params = useParams('ReasonSelectionScreen');
  const [chosen, setChosen] = useState<ChosenReason>(params.chosen ?? { reason: '' });
  const [isForSubReason, setForSubReason] = useState(false);
  const reasons = useChoices('stopOloState', 'reasonList', fetchReasonListAction);
  const subReasons = useRequest(
    'stopOloState',
    'subReasonsList',
    isMaintenance(chosen) && (() => fetchSubReasonsListAction(chosen.reason)),
    [chosen.reason],
  );

  const entries = isForSubReason
    ? subReasons.data.map(({ id, subReason }) => ({ id, text: subReason }))
    : reasons.data.map(({ id, reason }) => ({ id, text: reason }));
  const { reason, subReason } = chosen;

  const choose = (text: string) => {
    handleRecordUserInteractionForListItem(getCurrentRouteName(), text);
    const next = isForSubReason ? { reason, subReason: text } : { reason: text };
    params.onChoose?.(next);
    setChosen(next);
    if (isForSubReason || !isMaintenance(next)) navigateBack();
    else setForSubReason(true);
  };

  const back = () => {
    // "Maintenance" is selected only together with a sub-reason.
    if (isForSubReason) params.onChoose?.({ reason: reasons.data[0].reason });
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.4}>
      <OloSheetTitle
        title={
          isForSubReason
            ? `${getText('select')} ${reason} ${getText('subReason')}`
            : getText('SelectReason')
        }
        onBack={back}
      />
      <ChoiceList
        entries={entries}
        request={isForSubReason ? subReasons : reasons}
        getLabel={({ text }) => text}
        isChosen={({ text }) => text === (isForSubReason ? subReason : reason)}
        leadsOn={({ text }) => !isForSubReason && isMaintenance({ reason: text })}
        onChoose={({ text }) => choose(text)}
      />
    </ScreenContainerHOC>
  );
};
