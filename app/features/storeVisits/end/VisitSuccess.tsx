import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import { Outcome } from '@/components/sheets/Outcome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useBackButton } from '@/components/useBackButton';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formatStamp } from '@/core/utils/dates';
import type { Visit } from '../records';
import { openReport } from '../reports/openReport';
import { getStoreWithAddress } from '../texts';

const NO_VISIT: Visit = {};

const showTime = (stamp?: string) => (stamp ? formatStamp(stamp, 'h.mmA') : '');

/** Confirms the end of a visit and opens its report. */
export const VisitSuccess = () => {
  const { data: visit = NO_VISIT } = useParams('VISIT_SUCCESS');

  const leave = () => {
    navigateBack();
    openReport(visit, getText('visitScreen'));
  };
  useBackButton(leave);

  return (
    <ScreenContainerHOC flexValue={0.8}>
      <Outcome
        picture={Images.taskmanager.completionSuccess}
        title={getText('visitComplete')}
        text={getText('visitSuccessMsg')}
        buttonText={getText('viewReport')}
        onPress={leave}
      >
        <AllReqSuccessDetails
          firstText={getText('StoreID')}
          firstValue={getStoreWithAddress(visit)}
          secondText={getText('start')}
          secondValue={showTime(visit.startTime)}
          thirdText={getText('end')}
          thirdValue={showTime(visit.endTime)}
        />
      </Outcome>
    </ScreenContainerHOC>
  );
};
