import { getCurrentRouteName, interrupt, NAVIGATION, navigate } from '@/core/navigation';
import { isSignedIn } from '@/core/session';

/** Home if signed in, otherwise the login. */
const openFirst = () => navigate(isSignedIn() ? NAVIGATION.HOME2 : NAVIGATION.LOGIN);

/** After a failure people come back later to the form below: it keeps what they have typed. */
export const goHome = () =>
  getCurrentRouteName() === NAVIGATION.FAILURE_REQUEST ? interrupt(openFirst) : openFirst();
