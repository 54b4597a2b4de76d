/*
 * Step buttons tied to the olo feature, whatever feature the props contain.
 */
import { StepButtons as Buttons, type StepButtonsProps } from '@/components/buttons/StepButtons';
import { feature } from '@/core/analytics';

export const StepButtons = (props: StepButtonsProps) => (
  <Buttons {...props} feature={feature.olo} />
);
