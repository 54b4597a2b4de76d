import { isOpen, NAVIGATION, navigate } from '@/core/navigation';

/** Goes back to the list if it is open, otherwise opens it over the home. */
export const returnToList = () => {
  if (!isOpen(NAVIGATION.ANNOUNCEMENTLIST)) navigate(NAVIGATION.HOME2);
  navigate(NAVIGATION.ANNOUNCEMENTLIST);
};
