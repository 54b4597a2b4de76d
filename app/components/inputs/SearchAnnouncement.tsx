/** An alias: some features know the search bar by this name. */
export { SearchBar as SearchAnnouncement } from './SearchBar';
