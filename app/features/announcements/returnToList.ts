import { isOpen, NAVIGATION, navigate } from '@/core/navigation';

/** Back to the list, or to a new one over the home: the forms and sheets on the way have ended. */
export const returnToList = () => {
  if (!isOpen(NAVIGATION.ANNOUNCEMENTLIST)) navigate(NAVIGATION.HOME2);
  navigate(NAVIGATION.ANNOUNCEMENTLIST);
};
