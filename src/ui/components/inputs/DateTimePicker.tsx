import {Modal} from '../sheets/Modal';
import type {DateValue} from './dates';
import {PickerSheet} from './PickerSheet';

export type DateTimePickerProps = {
  /** The screen decides when the picker shows. */
  isPickerOpened: boolean;
  /** Where the picker starts; without it at the current moment. */
  date?: DateValue;
  changeDate: (date: Date) => void;
  /** Asks the screen to clear `isPickerOpened`, after a pick and after a cancel. */
  hidePicker: () => void;
  headerTitle?: string;
  mode?: 'date' | 'time';
  minuteInterval?: number;
  locale?: string;
  /** After the day, a time of day is picked too. */
  withTimePicker?: boolean;
  changeTime?: (time: Date, date: Date) => void;
};

export const DateTimePicker = ({
  isPickerOpened,
  changeDate,
  changeTime,
  hidePicker,
  ...sheet
}: DateTimePickerProps) => (
  <Modal
    aria-label={sheet.headerTitle ?? 'Date and time'}
    isVisible={isPickerOpened}
    placement="bottom"
    onBackButtonPress={hidePicker}
    onBackdropPress={hidePicker}
  >
    <PickerSheet
      {...sheet}
      onCancel={hidePicker}
      onPick={date => {
        changeDate(date);
        if (sheet.withTimePicker) {
          changeTime?.(date, date);
        }
        hidePicker();
      }}
    />
  </Modal>
);
