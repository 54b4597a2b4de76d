import { CardButtons } from '@/components/buttons/CardButtons';
import { NAVIGATION, navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { enterVisit, stepOn } from '../doors';
import { getStoreWithAddress } from '../texts';
import { StartSheet } from './StartSheet';

/** Asks whether the nearest store is the right one. */
export const LocationConfirmationAndStart = () => {
  const { details = { storeId: '' } } = useParams('LocationConfirmationAndStart');
  return (
    <StartSheet
      picture={Images.storeBeat.storeVisitLocation}
      title={getText('pleaseConfirmText')}
      text={getStoreWithAddress(details)}
      isAboutText
      onClose={navigateHome}
    >
      <CardButtons
        buttons={[
          {
            testID: 'select-manually',
            text: getText('selectManualy'),
            onPress: () => stepOn(NAVIGATION.SELECT_STORE_BEAT_STORE),
            isOutLined: true,
          },
          {
            testID: 'confirm',
            text: getText('confirmStart'),
            onPress: () => enterVisit(details),
            isDisable: !details.storeId,
          },
        ]}
      />
    </StartSheet>
  );
};
