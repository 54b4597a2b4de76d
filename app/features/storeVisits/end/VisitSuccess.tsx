import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import { Outcome } from '@/components/sheets/Outcome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formatStamp } from '@/core/utils/dates';
import { onHardwareBack } from '@/platform/hardwareBack';
import { getStoreWithAddress } from '../texts';

const showTime = (stamp?: string) => (stamp ? formatStamp(stamp, 'h.mmA') : '');

/** The visit is over: on to its report, unless people close the sheet. */
export const VisitSuccess = () => {
  const { data: visit = {} } = useParams('VISIT_SUCCESS');
  const { storeId, visitId } = visit;

  const openReport = useCallback(() => {
    navigate(NAVIGATION.VISIT_REPORT_VIEW, {
      params: { storeId, visitId, empId: getLoggedInEmpId() ?? '', recordPeriod: 'LAST_WEEK' },
      isStoreView: false,
      myReport: true,
      from: getText('visitScreen'),
    });
    return true;
  }, [storeId, visitId]);
  useFocusEffect(useCallback(() => onHardwareBack(openReport), [openReport]));

  return (
    <ScreenContainerHOC flexValue={0.8}>
      <Outcome
        picture={Images.taskmanager.completionSuccess}
        title={getText('visitComplete')}
        text={getText('visitSuccessMsg')}
        buttonText={getText('viewReport')}
        onPress={openReport}
      >
        <AllReqSuccessDetails
          firstText="Store ID"
          firstValue={getStoreWithAddress(visit)}
          secondText="Start"
          secondValue={showTime(visit.startTime)}
          thirdText="End"
          thirdValue={showTime(visit.endTime)}
        />
      </Outcome>
    </ScreenContainerHOC>
  );
};
