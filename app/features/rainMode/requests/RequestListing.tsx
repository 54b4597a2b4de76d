import { memo, useEffect, useState } from 'react';
import { Guard } from '@/components/Guard';
import { FilteredList } from '@/components/lists/FilteredList';
import { getText } from '@/core/texts';
import type { RainModeRequest } from '../records';
import { RequestListItem } from './RequestListItem';
import { useRequestButtons } from './useRequestButtons';
import { useRequests } from './useRequests';

const STATUSES = [
  { label: getText('All'), field: 'all', status: 'ALL' },
  { label: getText('pendingTab'), field: 'pending', status: 'PENDING' },
  { label: getText('active'), field: 'active', status: 'ACTIVE' },
  { label: getText('closed'), field: 'closed', status: 'CLOSED' },
] as const;
const [, PENDING, ACTIVE] = STATUSES;

interface RowProps {
  request: RainModeRequest;
  renderButtons: ReturnType<typeof useRequestButtons>;
}

/** Memoised, so that scrolling renders only new rows. */
const Row = memo(({ request, renderButtons }: RowProps) => (
  // An invalid request must not hide the others.
  <Guard>
    <RequestListItem request={request}>{renderButtons(request)}</RequestListItem>
  </Guard>
));

/** The requests with one status and their buttons. */
export const RequestListing = () => {
  const [chosen, setChosen] = useState<(typeof STATUSES)[number]>();
  const selected = chosen ?? ACTIVE;
  const { counts, requests } = useRequests(selected.status);
  const [openedAt] = useState(Date.now);
  const { answeredAt = 0, data, isLoading } = counts;
  // The home leads here also when requests are pending and none is active.
  useEffect(() => {
    if (chosen || isLoading || answeredAt < openedAt) return;
    if (data?.active) setChosen(ACTIVE);
    else if (data?.pending) setChosen(PENDING);
  }, [chosen, isLoading, answeredAt, openedAt, data]);
  const renderButtons = useRequestButtons();

  return (
    <FilteredList
      testID="requestList"
      filters={STATUSES}
      selected={selected}
      onSelect={setChosen}
      counts={counts}
      request={requests}
      onEndReachedThreshold={0.1}
      emptyText={getText('noRequests')}
      keyExtractor={({ rdmRequestId }, index) => rdmRequestId ?? String(index)}
      renderItem={({ item }) => <Row request={item} renderButtons={renderButtons} />}
    />
  );
};
