import {useToggle} from '@/ui/hooks/useToggle';
import {CalendarDatePicker} from './CalendarDatePicker';

type CalendarDatePickerContainerProps = {
  selectedDay: Date;
  onSelectDay: (day: Date) => void;
  moveMonth: (step: number) => void;
  isLoading: boolean;
};

/** The line above the days: it tells the selected one, and leads to any other. */
export const CalendarDatePickerContainer = ({
  onSelectDay,
  ...props
}: CalendarDatePickerContainerProps) => {
  const [isPickerOpened, openPicker, hidePicker] = useToggle();
  return (
    <CalendarDatePicker
      {...props}
      isPickerOpened={isPickerOpened}
      openPicker={() => openPicker()}
      hidePicker={hidePicker}
      changeDate={onSelectDay}
    />
  );
};
