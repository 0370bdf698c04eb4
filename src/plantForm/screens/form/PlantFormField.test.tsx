/*
 * Renders the date field on a real `usePlantForm` and replaces the dialog with a mock, whose
 * recorded callback plays the user's selection.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {showDatetimePickerDialog} from '@/ui/dialogs/DateTimePicker';
import {PlantFormField} from './PlantFormField';
import {type PlantForm, usePlantForm} from './usePlantForm';

jest.mock('@/ui/dialogs/DateTimePicker', () => ({showDatetimePickerDialog: jest.fn()}));

test('the plant form keeps the selected date if the time zone is found while the date dialog is open', () => {
  let form: PlantForm;
  function DateRow() {
    // Assigned at each render, so the assertions below read the latest values.
    form = usePlantForm(undefined);
    const dictionaries = {timezoneList: [], currencyList: []};
    const state = {isNew: true, isBusy: false, isLast: true};
    return (
      <PlantFormField
        {...{form, dictionaries, ...state}}
        ref={() => undefined}
        fieldKey="startOperatingTime"
        onPick={() => undefined}
      />
    );
  }
  render(<DateRow />);
  fireEvent.press(screen.getByRole('button', {name: /^Grid connection date \d/}));
  act(() => form.change({timezone: 'America/New_York'}));
  // This callback was created before the time zone changed, which is the case under test.
  const [, , selectDate] = jest.mocked(showDatetimePickerDialog).mock.calls[0]!;
  act(() => selectDate!(new Date(2026, 11, 1, 12)));
  expect(screen.getByText('2026-12-01')).toBeTruthy();
  // New York is at UTC-5 in December, so its midnight is 05:00 UTC. The form stores seconds.
  expect(form!.values.startOperatingTime).toBe(Date.parse('2026-12-01T05:00Z') / 1000);
});
