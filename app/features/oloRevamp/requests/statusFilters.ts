/** What the request history can be narrowed to. */
export interface StatusFilter {
  label: string;
  statuses: string[];
}

// For changes of a request the filter has words of its own, other than the requests themselves.
const CHANGING = ['MODIFICATION_PROCESSING', 'MODIFICATION_PENDING'];

const ALL: StatusFilter = {
  label: 'All',
  statuses: ['ACTIVATED', 'PENDING', 'CLOSED', ...CHANGING, 'PROCESSING'],
};
const ACTIVE_OR_PENDING: StatusFilter = {
  label: 'Active/Pending',
  statuses: ['ACTIVATED', 'PENDING', 'PROCESSING', ...CHANGING],
};
const ACTIVE: StatusFilter = { label: 'Active', statuses: ['ACTIVATED', ...CHANGING] };
export const PENDING: StatusFilter = {
  label: 'Pending',
  statuses: ['PENDING', 'PROCESSING', 'MODIFICATION_PENDING'],
};
const CLOSED: StatusFilter = { label: 'Closed', statuses: ['CLOSED'] };

/** Who approves looks for what waits; a store sees what is under way as one. */
export const getStatusFilters = (isStore: boolean) =>
  isStore ? [ALL, ACTIVE_OR_PENDING, CLOSED] : [ALL, ACTIVE, PENDING, CLOSED];
