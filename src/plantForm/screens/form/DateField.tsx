import {PickerField, type PickerFieldProps} from '@/common/forms/PickerField';
import {getDayInZone, type CalendarDay} from '@/foundation/units/zoneDays';
import {showDatetimePickerDialog} from '@/ui/dialogs/DateTimePicker';

type DateFieldProps = Omit<PickerFieldProps, 'value' | 'onPress'> & {
  /** The date as a text. */
  formattedValue: string;
  /** Epoch seconds. */
  value: number | null | undefined;
  zone: string | undefined;
  onChange: (day: CalendarDay) => void;
};

/** A form field for a date in the time zone of the plant. */
export function DateField({formattedValue, value, zone, onChange, ...look}: DateFieldProps) {
  const openDialog = () => {
    const {year, month, day} = getDayInZone(value || Date.now() / 1000, zone);
    // The dialog works in the time zone of the phone, so only the year, month and day of its dates are valid.
    const handleSelection = (picked: Date) =>
      onChange({year: picked.getFullYear(), month: picked.getMonth() + 1, day: picked.getDate()});
    showDatetimePickerDialog(
      new Date(year, month - 1, day, 12),
      'date',
      handleSelection,
      undefined,
      look.title,
    );
  };
  return <PickerField {...look} value={formattedValue} onPress={openDialog} />;
}
