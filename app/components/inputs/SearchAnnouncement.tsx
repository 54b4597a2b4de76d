/** The features know the one search bar by two names. */
export { SearchBar as SearchAnnouncement } from './SearchBar';
