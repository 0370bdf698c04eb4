/*
 * Renders the area picker with one path of three areas, used both as breadcrumbs and as rows. The
 * tests cover the path that a breadcrumb returns, the tick of the selected area, and the focus
 * after a press, which depends on whether the pressed area is of the last level.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {DOUBLE_TAP} from '@/foundation/holders/tapShield';
import * as moveFocusTo from '@/ui/lists/moveFocusTo';
import {AreaPicker} from './AreaPicker';

/**
 * Only "Town" is of the last level, with level 3 of 3; "Region" has level 2 of 3.
 */
const path = ['Land', 'Region', 'Town'].map((name, index) => ({
  id: index,
  name,
  level: index + 1,
  totalLevel: 3,
}));

test('a press on a breadcrumb of the area picker returns the path down to that area', () => {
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

test('the area picker ticks the selected area only if there is no smaller area in it', () => {
  const findTicked = (choosedId: number) =>
    render(
      <AreaPicker
        listDatas={path}
        choosedId={choosedId}
        checkIsLastLevel={(totalLevel, level) => totalLevel === level}
        onBreadcrumbsItemClicked={jest.fn()}
        onListItemClicked={jest.fn()}
      />,
    ).queryAllByRole('radio', {checked: true});
  // Id 1 is "Region", which is selected but has a level below it, so no row is ticked.
  expect(findTicked(1)).toHaveLength(0);
  expect(findTicked(2)).toHaveLength(1);
});

test.each([
  ['moves the focus to the first row of the next level after a press on an area', 'Land', 1],
  ['does not move the focus after a press on an area of the last level', 'Town', 0],
])('the area picker %s', (_, pressed, times) => {
  jest.useFakeTimers();
  // The spy may still hold the calls of the previous case, which would spoil the count.
  const focus = jest.spyOn(moveFocusTo, 'moveFocusTo').mockClear();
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
  // Stands for the loading of the next level: the list is empty for a moment, and its changed key
  // mounts it anew when rows arrive.
  screen.rerender(picker([]));
  screen.rerender(picker(path));
  // Not immediately: the second press of a double press on Enter would press the new row.
  expect(focus).not.toHaveBeenCalled();
  jest.advanceTimersByTime(DOUBLE_TAP);
  expect(focus).toHaveBeenCalledTimes(times);
});
