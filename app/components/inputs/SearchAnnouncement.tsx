/** An older name of the search bar, which no screen uses at present. */
export { SearchBar as SearchAnnouncement } from './SearchBar';
