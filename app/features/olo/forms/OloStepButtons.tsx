/*
 * Step buttons for olo forms; their feature overrides one in the props.
 */
import { StepButtons, type StepButtonsProps } from '@/components/buttons/StepButtons';
import { feature } from '@/core/analytics';

export const OloStepButtons = (props: StepButtonsProps) => (
  <StepButtons {...props} feature={feature.olo} />
);
