import { TimeWheels } from '@/components/dates/TimeWheels';
import { SheetModal } from '@/components/sheets/Sheet';

interface Props {
  start?: string;
  onClose: () => void;
  /** Receives a time such as "9:05 AM". */
  onChange: (time: string) => void;
}

export const TimePicker = (props: Props) => (
  <SheetModal visible testID="modal" closeID="closeButton" flexValue={1} onClose={props.onClose}>
    <TimeWheels {...props} />
  </SheetModal>
);
