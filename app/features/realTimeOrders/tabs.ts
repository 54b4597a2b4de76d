/** The two lists, by the titles that the screen is opened with. */
export const TABS = ['Order Wise Concerns', 'C-SAT Comments'];
