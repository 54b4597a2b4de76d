import type { ComponentProps } from 'react';
import { Outcome } from './Outcome';
import { Sheet } from './Sheet';

interface Props extends Omit<ComponentProps<typeof Outcome>, 'onPress'> {
  /** Called by the button, by Close and by the phone's back button. */
  onClose: () => void;
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue?: number;
}

/** A sheet with the result of a request. */
export const OutcomeSheet = ({ onClose, flexValue = 0.8, ...outcome }: Props) => (
  <Sheet flexValue={flexValue} onClose={onClose}>
    <Outcome {...outcome} onPress={onClose} />
  </Sheet>
);
