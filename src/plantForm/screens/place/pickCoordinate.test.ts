/*
 * Tests `pickCoordinate` without opening a dialog: a spy records the arguments, and the test calls
 * the confirm callback itself.
 */
import {Dialog} from '@/ui/dialogs/Dialog';
import {type CoordinateAxis, pickCoordinate} from './pickCoordinate';

// 73.98765 is 73°59'15.54", so the tenths start at 5. In the last case 90°59' is limited to 90.
test.each<[CoordinateAxis, number | undefined, (string | number)[], (string | number)[], number]>([
  ['latitude', 45.5, ['North', 45, 30, 0, 0], ['South', 45, 30, 0, 0], -45.5],
  ['longitude', -73.98765, ['West', 73, 59, 15, 5], ['East', 73, 30, 0, 0], 73.5],
  ['latitude', undefined, [], ['North', 90, 59, 0, 0], 90],
])(
  'the picker for the %s %s starts at %j, and converts the selection %j to %s degrees',
  (axis, value, initial, selected, expected) => {
    const wheels = jest.spyOn(Dialog, 'showPickerDialog').mockReturnValue(undefined as never);
    const onPick = jest.fn();
    pickCoordinate(axis, value, onPick);
    // The seventh argument is the confirm callback.
    const [, initialValues, , , , , onConfirm] = wheels.mock.lastCall!;
    expect(initialValues).toEqual(initial);
    onConfirm?.(selected);
    expect(onPick).toHaveBeenCalledWith(expected);
  },
);
