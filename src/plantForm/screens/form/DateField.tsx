import {PickerField, type PickerFieldProps} from '@/common/forms/PickerField';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
import {showDatetimePickerDialog} from '@/ui/dialogs/DateTimePicker';

type DateFieldProps = Omit<PickerFieldProps, 'value' | 'onPress'> & {
  /** The date as a text. */
  formattedValue: string;
  /** Epoch seconds. `onChange` receives the start of the selected day. */
  value: number | null | undefined;
  zone: string | undefined;
  onChange: (value: number) => void;
};

/** A form field for a date in the time zone of the plant. */
export function DateField({formattedValue, value, zone, onChange, ...look}: DateFieldProps) {
  const openDialog = () => {
    const {year, month, day} = getDayInZone(value || Date.now() / 1000, zone);
    // The dialog works in the time zone of the phone, so only the year, month and day of its dates are valid.
    const handleSelection = (picked: Date) =>
      onChange(
        getStartOfDay(
          {year: picked.getFullYear(), month: picked.getMonth() + 1, day: picked.getDate()},
          zone,
        ),
      );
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
