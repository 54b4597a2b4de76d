import { useState } from 'react';
import { Guard } from '@/components/Guard';
import { FilteredList } from '@/components/lists/FilteredList';
import { RequestListItem } from './RequestListItem';
import { useRequestButtons } from './useRequestButtons';
import { useRequests } from './useRequests';

const STATUSES = [
  { label: 'All', field: 'all', status: 'ALL' },
  { label: 'Pending', field: 'pending', status: 'PENDING' },
  { label: 'Active', field: 'active', status: 'ACTIVE' },
  { label: 'Closed', field: 'closed', status: 'CLOSED' },
] as const;
const ACTIVE = STATUSES[2];

/** The requests with one status and their buttons. */
export const RequestListing = () => {
  const [selected, setSelected] = useState<(typeof STATUSES)[number]>(ACTIVE);
  const { counts, requests } = useRequests(selected.status);
  const renderButtons = useRequestButtons();

  return (
    <FilteredList
      testID="requestList"
      filters={STATUSES}
      selected={selected}
      onSelect={setSelected}
      counts={counts}
      request={requests}
      onEndReachedThreshold={0.1}
      emptyText="No requests are available"
      keyExtractor={({ rdmRequestId }, index) => rdmRequestId ?? String(index)}
      renderItem={({ item }) => (
        // An invalid request must not hide the others.
        <Guard>
          <RequestListItem request={item}>{renderButtons(item)}</RequestListItem>
        </Guard>
      )}
    />
  );
};
