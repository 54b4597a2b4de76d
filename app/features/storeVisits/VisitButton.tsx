import type { ComponentProps } from 'react';
import { CButton } from '@/components/buttons/CButton';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openVisit } from './doors';
import { findBegun, getVisitOngoingStatus } from './state';

/** Whether the employee has an open visit, and its store. */
export const useOwnVisit = (options?: { atFocus: boolean }) => {
  const employee = useAppState((state) => state.signUpState.loggedInEmpId);
  const request = useRequest(
    'storeBeatState',
    'onGoingStatusData',
    employee && getVisitOngoingStatus,
    [employee],
    options,
  );
  const { onGoingVisitStatus, storeVisitResponse } = request.data;
  const isOpen = onGoingVisitStatus === true;
  const begun = useAppState(findBegun);
  const { storeId, storeAddress } = storeVisitResponse ?? {};
  return {
    request,
    isOpen: isOpen || begun !== undefined,
    store: isOpen ? { storeId, address: storeAddress } : { ...begun },
  };
};

interface Props extends Omit<ComponentProps<typeof CButton>, 'buttonText' | 'loading'> {
  visit: ReturnType<typeof useOwnVisit>;
  newText?: string;
  resumeText?: string;
}

/** Starts a visit or opens the running one. */
export const VisitButton = ({
  visit: { request, isOpen },
  newText = getText('newVisit'),
  resumeText = getText('resume'),
  ...rest
}: Props) => {
  return (
    <CButton
      testID="visitBtn"
      {...rest}
      buttonText={isOpen ? resumeText : newText}
      // A slow network keeps nobody from their open visit.
      loading={request.isLoading && !isOpen}
      isOfflineModeEnabled
      onButtonClick={openVisit}
    />
  );
};
