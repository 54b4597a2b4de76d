/** The filters of the request history. */
export interface StatusFilter {
  label: string;
  statuses: string[];
}

// Changes of requests have separate statuses.
const CHANGING = ['MODIFICATION_PROCESSING', 'MODIFICATION_PENDING'];

export const ALL: StatusFilter = {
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

/** Approvers can filter by pending requests; stores see everything in progress as one. */
export const getStatusFilters = (isStore: boolean) =>
  isStore ? [ALL, ACTIVE_OR_PENDING, CLOSED] : [ALL, ACTIVE, PENDING, CLOSED];
