/*
 * Joins the help header and the outcome in a sheet with two ways out, the button and closing the
 * sheet. Both run the same `end`, so the reset happens whichever one people choose.
 */
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { goHome } from '@/components/sheets/goHome';
import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { feature, recordOkay } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/** Resets the finished help request, also for people without a session. */
const end = () => {
  // Features are told of both closings before the app goes home, each time with the current
  // sign-in state.
  recordOkay(feature.olo);
  tellFeatures('whenSheetCloses', isSignedIn());
  tellFeatures('whenScrollSheetCloses', isSignedIn());
  goHome();
};

/** Confirms a help request. */
export const SuccessSheet = () => (
  <Sheet flexValue={0.8} onClose={end}>
    <StopOLORequestHeader isHelp />
    <Outcome
      picture={Images.images.loginIcon.successGIF}
      title={getText('helpBtnTitle')}
      text={getText('helpBtnDes')}
      onPress={end}
    />
  </Sheet>
);
