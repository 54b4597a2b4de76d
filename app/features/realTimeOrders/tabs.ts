/** The titles of the two lists. The screen is opened with one of them. */
export const TABS = ['Order Wise Concerns', 'C-SAT Comments'];
