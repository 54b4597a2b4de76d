import { NAVIGATION, navigate } from '@/core/navigation';

/** Opens the sheet that says that the phone is offline. */
export const showNoConnection = () => navigate(NAVIGATION.FAILURE_REQUEST, { isNetInfo: true });
