/*
 * Checks that confirming the picker hands over the status with its latest count, not the one from
 * when the panel opened. The panel is rendered with null counts, optionally pressed, rendered
 * again with 4 and then confirmed.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {createInitialStatusCounts} from '@/store/records/plantListDefaults';
import {PlantStatusPicker} from './PlantStatusPicker';

test.each([
  ['the newly selected status', ['Under construction']],
  ['the current status', []],
])('the status picker returns %s with a count that was loaded while the panel was open', (_, pressed) => {
  const statuses = createInitialStatusCounts();
  const building = statuses.find(({key}) => key === 'building')!;
  const onStatusPress = jest.fn();
  const panel = (count: number | null) => (
    <PlantStatusPicker
      options={statuses.map(status => ({...status, count}))}
      pickedOption={{...building, count}}
      onStatusPress={onStatusPress}
      onCancel={jest.fn()}
    />
  );
  const screen = render(panel(null));
  // Presses once per entry, so the empty array covers confirming without a selection, where
  // `pickedOption` is returned.
  pressed.forEach(() => fireEvent.press(screen.getByText(building.title)));
  screen.rerender(panel(4));
  fireEvent.press(screen.getByText('OK'));
  expect(onStatusPress).toHaveBeenCalledWith(expect.objectContaining({key: 'building', count: 4}));
});
