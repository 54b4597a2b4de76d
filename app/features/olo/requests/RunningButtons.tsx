import { CardButtons } from '@/components/buttons/CardButtons';
import { recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { useMay } from '@/state/employee';

const { INV_CHANNEL_OLO } = AppConstants;

const STEPS = [
  { right: 'extend_olo', text: 'extOlo', route: NAVIGATION.EXTEND_OLO, testID: 'extendOloPress' },
  { right: 'resume_olo', text: 'resumeOlo', route: NAVIGATION.RESUME, testID: 'resumeOloPress' },
] as const satisfies { right: string; text: TextKey; route: string; testID: string }[];

/** The buttons of a running request that the employee has the rights for. */
export const RunningButtons = ({ requestId }: { requestId: number | string }) => {
  const rights = { extend_olo: useMay('extend_olo'), resume_olo: useMay('resume_olo') };
  const steps = STEPS.filter(({ right }) => rights[right]);
  return (
    <CardButtons
      buttons={steps.map(({ right, text, route, testID }) => ({
        testID,
        text: getText(text),
        isOutLined: right === 'extend_olo',
        onPress: () => {
          recordClick(getText(text), INV_CHANNEL_OLO);
          navigate(route, String(requestId));
        },
      }))}
    />
  );
};
