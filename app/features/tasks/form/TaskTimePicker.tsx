/*
 * Lets the user select a time on wheels and passes it to the caller's onChange as a string. Both
 * applying and closing go back, but only applying reports a time.
 */
import { TimeWheels } from '@/components/dates/TimeWheels';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack, useParams } from '@/core/navigation';

export const TaskTimePicker = () => {
  const { isToday, title, value, onChange } = useParams('TaskTimePicker');
  // The caller's field is set first, then the screen closes.
  const apply = (time: string) => {
    onChange?.(time);
    navigateBack();
  };
  return (
    <ScreenContainerHOC flexValue={1} isControlledNavigation onClosePress={navigateBack}>
      <TimeWheels
        title={title || undefined}
        start={value}
        isFromNow={isToday}
        onClose={navigateBack}
        onChange={apply}
      />
    </ScreenContainerHOC>
  );
};
