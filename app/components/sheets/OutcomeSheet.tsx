import type { ComponentProps } from 'react';
import { Outcome } from './Outcome';
import { Sheet } from './Sheet';

interface Props extends Omit<ComponentProps<typeof Outcome>, 'onPress'> {
  /** By the button, by Close above the sheet and by the phone's back button. */
  onClose: () => void;
  /** The height left above the sheet, in sheets. */
  flexValue?: number;
}

/** A screen that tells how something went. */
export const OutcomeSheet = ({ onClose, flexValue = 0.8, ...outcome }: Props) => (
  <Sheet flexValue={flexValue} onClose={onClose}>
    <Outcome {...outcome} onPress={onClose} />
  </Sheet>
);
