import { useEffect, useState } from 'react';
import { Banner } from '@/components/headers/Banner';
import { Pill } from '@/components/Pill';
import { Outcome } from '@/components/sheets/Outcome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, navigateHome, useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useDispatch } from '@/state/hooks';
import { getSuccessText } from '../rules';
import { resetCheckListDetail } from '../state';

const { success, location, offlineMode } = Images.images.checkList;

const IDS: [string, string, string] = ['imageID', 'outcomeTitle', 'outcomeText'];

/** The result of a submission: accepted, queued, or too far from the store. */
export const SuccessMessage = () => {
  const params = useParams('ChecklistSuccessMessage');
  const { headerName = '', isForOfflineMode, isFromSubmit } = params;
  const description = params.description ?? '';
  const isTooFar = params.isFromLocation && !isForOfflineMode;
  const current = useAppState(getStoreID);
  const storeId = params.storeId ?? current ?? '';
  const name = useAppState(({ homeState }) => homeState.employeeDetails?.employeeName);
  const isOver = useAppState(({ ChecklistState }) => ChecklistState.checklistDetail === null);
  const [time] = useState(() => formattedDateTime(new Date(), 'hh:mm A'));
  const dispatch = useDispatch();

  useEffect(() => {
    if (isOver) navigateHome();
  }, [isOver]);

  if (isTooFar) {
    // Going back leads to the form with its answers.
    return (
      <ScreenContainerHOC flexValue={0.8}>
        <Banner titles={[headerName, `${getText('storeId')}${storeId}`]} />
        <Outcome
          testIDs={IDS}
          picture={location}
          title={getText('locationMessage')}
          text={description}
          buttonText={getText(isFromSubmit ? 'retrySubmit' : 'retryStart')}
          onPress={navigateBack}
        />
      </ScreenContainerHOC>
    );
  }
  const leave = () => dispatch(resetCheckListDetail());
  return (
    <Sheet flexValue={0.6} onClose={leave}>
      <Banner
        titles={[Boolean(name) && `${getText('Filled_By')}${name}`]}
        facts={[`${getText('Filled_At')}${time}`]}
      />
      <Outcome
        testIDs={IDS}
        picture={isForOfflineMode ? offlineMode : success}
        title={isForOfflineMode ? getText('savedForSubmission') : getText('Good_job')}
        text={
          isForOfflineMode ? description : `${getSuccessText(headerName)}\n${description}`.trim()
        }
        onPress={leave}
      >
        <Pill
          testID="storeId"
          color={colors.themeColor}
          text={`${getText('Store_ID')}${storeId}`}
        />
      </Outcome>
    </Sheet>
  );
};
