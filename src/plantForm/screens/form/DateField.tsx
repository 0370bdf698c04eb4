/** A day on the plant's clocks. The wheels open on the day that the field shows. */
import {PickerField, type PickerFieldProps} from '@/common/forms/PickerField';
import {dayInZone, startOfDay} from '@/foundation/units/zoneDays';
import {showDatetimePickerDialog} from '@/ui/dialogs/DateTimePicker';

type DateFieldProps = Omit<PickerFieldProps, 'value' | 'onPress'> & {
  shown: string;
  /** The first moment of the day, in epoch seconds. */
  value: number | null | undefined;
  zone: string | undefined;
  onChange: (value: number) => void;
};

export function DateField({shown, value, zone, onChange, ...look}: DateFieldProps) {
  const pick = () => {
    const {year, month, day} = dayInZone(value || Date.now() / 1000, zone);
    // The wheels turn a date of the phone.
    const take = (picked: Date) =>
      onChange(
        startOfDay({year: picked.getFullYear(), month: picked.getMonth() + 1, day: picked.getDate()}, zone),
      );
    showDatetimePickerDialog(new Date(year, month - 1, day, 12), 'date', take, undefined, look.title);
  };
  return <PickerField {...look} value={shown} onPress={pick} />;
}
