/*
 * Builds the buttons that lead from a request to its next screens. Each one is made by step, which
 * records the press and then navigates, so callers only choose which buttons to show. Nothing
 * happens until a button is pressed.
 */
import type { CardButton } from '@/components/buttons/CardButtons';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import type { StoredRequest } from '../records';
import type { ReportTab } from '../rules';

/** Records the press of a button for analytics. */
export const recordPress = (text: TextKey) =>
  handleRecordUserInteractionForButtonClick(
    getText('InventoryReports'),
    getText(text),
    feature.inventory,
  );

/**
 * The testID comes from the text's key, not from the shown text: "Retry" gives "RetryRequest" in
 * any language.
 */
const step = (text: TextKey, open: () => void): CardButton => ({
  testID: `${text}Request`,
  text: getText(text),
  onPress: () => {
    recordPress(text);
    open();
  },
});

/** The buttons that open the next steps for a request. */
export const getSteps = (request: StoredRequest, selectedTab: ReportTab) => {
  const { requestId: requestID, inventoryRequestActiveStatus: active } = request;
  // A failed resume changes only the button's text, testID and recorded press; it opens the same
  // screen as a first attempt.
  const hasFailed = active === AppConstants.REQ_RESUME_FAILURE;
  return {
    extend: {
      ...step('extend', () => navigate(NAVIGATION.EXTEND_INVENTORY, { requestID })),
      isOutLined: true,
    },
    resume: step(hasFailed ? 'resumeRetry' : 'resume', () =>
      navigate(NAVIGATION.RESUME_INVENTORY, { requestID }),
    ),
    retry: step('Retry', () => navigate(NAVIGATION.RETRY_REQUEST, { requestID, selectedTab })),
    resubmit: step('Resubmit', () =>
      navigate(NAVIGATION.RE_SUBMIT_REQUEST, { requestID, selectedTab }),
    ),
  };
};
