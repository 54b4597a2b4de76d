import { Banner } from '@/components/headers/Banner';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { EndSheet } from './EndSheet';

/** Tells of a success in the words that it is opened with. */
export const SuccessScreen = () => {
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
