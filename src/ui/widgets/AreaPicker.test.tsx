import {fireEvent, render} from '@testing-library/react-native';
import {DOUBLE_TAP} from '@/foundation/holders/tapShield';
import * as takeUpFocus from '@/ui/lists/takeUpFocus';
import {AreaPicker} from './AreaPicker';

const path = ['Land', 'Region', 'Town'].map((name, index) => ({
  id: index,
  name,
  level: index + 1,
  totalLevel: 3,
}));

test('going back up gives the way to the area that was pressed', () => {
  const onBreadcrumbsItemClicked = jest.fn();
  const screen = render(
    <AreaPicker
      breadcrumbsDatas={path}
      onBreadcrumbsItemClicked={onBreadcrumbsItemClicked}
      onListItemClicked={jest.fn()}
    />,
  );
  fireEvent.press(screen.getByText('Region'));
  expect(onBreadcrumbsItemClicked).toHaveBeenCalledWith(path.slice(0, 2));
});

test('only a chosen area with none below it gets a tick', () => {
  const draw = (choosedId: number) =>
    render(
      <AreaPicker
        listDatas={path}
        choosedId={choosedId}
        checkIsLastLevel={(totalLevel, level) => totalLevel === level}
        onBreadcrumbsItemClicked={jest.fn()}
        onListItemClicked={jest.fn()}
      />,
    ).queryAllByRole('radio', {checked: true});
  expect(draw(1)).toHaveLength(0);
  expect(draw(2)).toHaveLength(1);
});

test.each([
  ['Land', 1],
  ['Town', 0],
])('after a press on %s the rows that come take up the focus %i times', (pressed, times) => {
  jest.useFakeTimers();
  const focus = jest.spyOn(takeUpFocus, 'takeUpFocus').mockClear();
  const picker = (areas: typeof path) => (
    <AreaPicker
      listDatas={areas}
      checkIsLastLevel={(totalLevel, level) => totalLevel === level}
      onBreadcrumbsItemClicked={jest.fn()}
      onListItemClicked={jest.fn()}
    />
  );
  const screen = render(picker(path));
  fireEvent.press(screen.getByText(pressed));
  screen.rerender(picker([]));
  screen.rerender(picker(path));
  // The second press on Enter was meant for the row before.
  expect(focus).not.toHaveBeenCalled();
  jest.advanceTimersByTime(DOUBLE_TAP);
  expect(focus).toHaveBeenCalledTimes(times);
});
