import {fireEvent, render} from '@testing-library/react-native';
import {initialPlantStatusCounts} from '@/store/records/plantListDefaults';
import {PlantStatusPicker} from './PlantStatusPicker';

test.each([
  ['picked', ['Under construction']],
  ['applied already', []],
])('the status %s has its count, also when that comes while the panel is open', (_, pressed) => {
  const statuses = initialPlantStatusCounts();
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
  pressed.forEach(() => fireEvent.press(screen.getByText(building.title)));
  screen.rerender(panel(4));
  fireEvent.press(screen.getByText('OK'));
  expect(onStatusPress).toHaveBeenCalledWith(expect.objectContaining({key: 'building', count: 4}));
});
