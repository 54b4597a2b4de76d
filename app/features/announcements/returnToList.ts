import { isOpen, NAVIGATION, navigate, navigateHome } from '@/core/navigation';

/** Goes back to the list if it is open, otherwise opens it over the home. */
export const returnToList = () => {
  if (!isOpen(NAVIGATION.ANNOUNCEMENTLIST)) navigateHome();
  navigate(NAVIGATION.ANNOUNCEMENTLIST);
};
