/*
 * Renders the picker, presses its buttons and checkboxes by their accessible names, and checks
 * what reaches the two callbacks and which message is visible. Time moves only when a test
 * advances it, so the moment at which the message disappears can be checked exactly.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {ChartParameterPicker} from './ChartParameterPicker';

jest.useFakeTimers();

/**
 * Shared by the tests, all three selected. A picker that changed these objects would also disturb
 * the tests that follow.
 */
const parameters = ['one', 'two', 'three'].map<ChartParameter>(key => ({key, title: key, isSelected: true}));
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const toggle = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}));

/**
 * The mocks don't close the dialog, so a test can press several buttons one after the other.
 */
function renderPicker(parameterList: ChartParameter[] | undefined, maxSelected?: number) {
  const confirm = jest.fn();
  const cancel = jest.fn();
  render(
    <OverlayHost>
      <ChartParameterPicker
        parameterList={parameterList}
        maxSelected={maxSelected}
        onConfirmPress={confirm}
        onCancelPress={cancel}
      />
    </OverlayHost>,
  );
  return {confirm, cancel};
}

test('the parameter dialog returns all parameters on "OK", and does not change the original list', () => {
  const {confirm} = renderPicker(parameters);
  toggle('two');
  // The second tap of a double tap is ignored.
  toggle('two');
  press('OK');
  expect(confirm.mock.lastCall[0].map(({isSelected}: ChartParameter) => isSelected)).toEqual([
    true,
    false,
    true,
  ]);
  expect(parameters.every(({isSelected}) => isSelected)).toBe(true);
});

test('the parameter dialog rejects too many selected parameters with a message for two seconds', () => {
  const {confirm} = renderPicker(parameters, 2);
  press('OK');
  expect(confirm).not.toHaveBeenCalled();
  expect(screen.getByText('You can only select up to 2 parameters')).toBeTruthy();
  // The default duration of `ModalToast`, as the picker passes none.
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText(/You can only/)).toBeNull();
  // Leaves two selected, which is exactly the limit and therefore accepted.
  toggle('one');
  press('OK');
  expect(confirm).toHaveBeenCalledTimes(1);
});

test('pressing "OK" again shows the message about too many parameters for two more seconds', () => {
  renderPicker(parameters, 2);
  press('OK');
  act(() => jest.advanceTimersByTime(1500));
  press('OK');
  // Now 3000 ms after the first press but only 1500 ms after the second, whose 2000 ms end with
  // the next 500.
  act(() => jest.advanceTimersByTime(1500));
  expect(screen.queryByText(/You can only/)).not.toBeNull();
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText(/You can only/)).toBeNull();
});

test('the parameter dialog calls its callbacks for "Cancel" and "OK" even if there are no parameters', () => {
  const {confirm, cancel} = renderPicker(undefined);
  press('Cancel');
  expect(cancel).toHaveBeenCalledTimes(1);
  press('OK');
  expect(confirm).toHaveBeenCalledWith([]);
});
