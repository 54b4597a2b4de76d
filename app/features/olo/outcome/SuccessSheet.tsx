import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { goHome, isSignedIn } from '@/components/sheets/SheetFrame';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/** The request for help has to be over before the next one, also for who can't sign in. */
const end = () => {
  handleRecordUserInteractionForButtonClick('Confirm Request', getText('okay'), feature.olo);
  tellFeatures('whenSheetCloses', isSignedIn());
  tellFeatures('whenScrollSheetCloses', isSignedIn());
  goHome();
};

/** Tells that a request for help was sent. */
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
