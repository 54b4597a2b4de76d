import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { ChoiceRow, TicketSheet, TicketText } from './TicketSheet';
import { isComplete, LEAST } from './ticketForm';
import { useMasterList } from './useMasterList';
import { useNewTicket } from './useNewTicket';

/** The form for maintenance tickets. */
export const CreateTicketMaintenance = () => {
  const ticket = useNewTicket('MAINTENANCE');
  const { draft, form, isSending } = ticket;
  const { choices: assets, request } = useMasterList('asset');
  const hasAssets = assets.length > 0;
  const waitsFor = !form.assetCategory && getText('selectAssetPlaceHolder');
  return (
    <TicketSheet
      ticket={ticket}
      isComplete={isComplete.MAINTENANCE(form, hasAssets)}
      isWaiting={request.isLoading}
    >
      <ChoiceRow
        title={`${getText('assetCategory')}*`}
        value={form.assetCategory?.name}
        disabled={isSending}
        action={() => navigate(NAVIGATION.MSD_ASSET_CATEGORY_LIST)}
      />
      <ChoiceRow
        title={getText('assetText') + (hasAssets ? '*' : '')}
        value={form.asset?.name}
        waitsFor={waitsFor}
        disabled={isSending}
        action={() => navigate(NAVIGATION.MSD_ASSET_LIST)}
      />
      <ChoiceRow
        title={`${getText('issueType')}*`}
        value={form.issueType?.name}
        waitsFor={waitsFor}
        disabled={isSending}
        action={() => navigate(NAVIGATION.MSD_ISSUE_TYPE_LIST)}
      />
      <TicketText
        title={getText('Description')}
        value={form.description}
        onChange={(text) => draft.set('description', text)}
        least={LEAST.description}
        multiline
        disabled={isSending}
      />
    </TicketSheet>
  );
};
