/*
 * Fills the shared end sheet with a success banner and a fixed picture, while ribbon, title and
 * text vary with the `Success` route.
 */
import { Banner } from '@/components/headers/Banner';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { EndSheet } from './EndSheet';

/** A success message with texts from the route's parameters. */
export const SuccessScreen = () => {
  // There are no defaults here: a text left out of the parameters reaches the sheet as undefined.
  const { ribbonText, upperText, lowerText } = useParams('Success');
  return (
    <EndSheet
      header={<Banner titles={[getText('success')]} />}
      picture={Images.images.GIF.success}
      ribbon={ribbonText}
      title={upperText}
      text={lowerText}
    />
  );
};
