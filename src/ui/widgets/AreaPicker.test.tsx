import {fireEvent, render} from '@testing-library/react-native';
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
