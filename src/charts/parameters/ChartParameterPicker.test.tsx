import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {ChartParameterPicker} from './ChartParameterPicker';

jest.useFakeTimers();

const parameters = ['one', 'two', 'three'].map<ChartParameter>(key => ({key, title: key, isSelected: true}));
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const flip = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}));

function open(parameterList: ChartParameter[] | undefined, maxSelected?: number) {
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

test('hands over the whole list, and leaves the given one as it was', () => {
  const {confirm} = open(parameters);
  flip('two');
  // A double tap flips once.
  flip('two');
  press('OK');
  expect(confirm.mock.lastCall[0].map(({isSelected}: ChartParameter) => isSelected)).toEqual([
    true,
    false,
    true,
  ]);
  expect(parameters.every(({isSelected}) => isSelected)).toBe(true);
});

test('takes no more than allowed, and says so for a moment', () => {
  const {confirm} = open(parameters, 2);
  press('OK');
  expect(confirm).not.toHaveBeenCalled();
  expect(screen.getByText('You can only select up to 2 parameters')).toBeTruthy();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText(/You can only/)).toBeNull();
  flip('one');
  press('OK');
  expect(confirm).toHaveBeenCalledTimes(1);
});

test('forgets a cancelled choice, also where there is nothing to choose', () => {
  const {confirm, cancel} = open(undefined);
  press('Cancel');
  expect(cancel).toHaveBeenCalledTimes(1);
  press('OK');
  expect(confirm).toHaveBeenCalledWith([]);
});
