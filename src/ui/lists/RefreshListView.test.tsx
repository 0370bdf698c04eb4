import {fireEvent, render} from '@testing-library/react-native';
import {FlatList, RefreshControl, Text} from 'react-native';
import type {RefreshStateValue} from '@/foundation/enums';
import {RefreshListView, RefreshState} from './RefreshListView';

const {Idle, HeaderRefreshing, FooterRefreshing, NoMoreData, Failure, EmptyData} = RefreshState;

function draw(refreshState: RefreshStateValue, data: string[], refreshable = true) {
  const asked: string[] = [];
  const screen = render(
    <RefreshListView
      data={data}
      renderItem={({item}) => <Text>{item}</Text>}
      keyExtractor={item => item}
      refreshState={refreshState}
      refreshable={refreshable}
      onHeaderRefresh={state => asked.push(`first page, ${state}`)}
      onFooterRefresh={state => asked.push(`next page, ${state}`)}
      emptyDataComponent={<Text>nothing here</Text>}
    />,
  );
  return {asked, screen};
}

const FIRST = [`first page, ${HeaderRefreshing}`];
const NEXT = [`next page, ${FooterRefreshing}`];

test.each([
  ['idle', Idle, ['row'], FIRST, NEXT],
  ['loading the first page', HeaderRefreshing, ['row'], [], []],
  ['loading the next page', FooterRefreshing, ['row'], [], []],
  ['complete', NoMoreData, ['row'], FIRST, []],
  ['failed', Failure, ['row'], FIRST, []],
  ['idle without rows', Idle, [], FIRST, []],
])('%s: what a pull and the end of the list ask for', (_, state, data, onPull, onEnd) => {
  const pulled = draw(state, data);
  pulled.screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  expect(pulled.asked).toEqual(onPull);

  const scrolled = draw(state, data);
  fireEvent(scrolled.screen.UNSAFE_getByType(FlatList), 'endReached');
  expect(scrolled.asked).toEqual(onEnd);
});

test('asks once for the next page when the rows leave room below them', () => {
  const {asked, screen} = draw(Idle, ['row']);
  const list = screen.UNSAFE_getByType(FlatList);
  fireEvent(list, 'layout', {nativeEvent: {layout: {height: 600}}});
  fireEvent(list, 'contentSizeChange', 375, 900);
  expect(asked).toEqual([]);
  fireEvent(list, 'contentSizeChange', 375, 90);
  fireEvent(list, 'endReached');
  expect(asked).toEqual(NEXT);
});

test.each([
  ['the next page after rows', ['row'], NEXT],
  ['the first page without any', [], FIRST],
])('a tap after a failure asks for %s', (_, data, expected) => {
  const {asked, screen} = draw(Failure, data);
  fireEvent.press(screen.getByRole('button', {name: /try again/i}));
  expect(asked).toEqual(expected);
});

test.each([
  ['once it is known', EmptyData, true],
  ['not while the first page is on its way', HeaderRefreshing, false],
  ['not after a failure', Failure, false],
])('says that there is nothing: %s', (_, state, isSaid) => {
  expect(draw(state, []).screen.queryByText('nothing here') !== null).toBe(isSaid);
});

test('cannot be pulled unless it is refreshable', () => {
  expect(draw(Idle, ['row'], false).screen.UNSAFE_queryByType(RefreshControl)).toBeNull();
});

test('draws a row again for new extra data alone, and otherwise leaves it', () => {
  let unit = 'kW';
  const draw = jest.fn(({item}: {item: string}) => <Text>{`${item} ${unit}`}</Text>);
  const data = ['1'];
  const list = (extraData: string) => <RefreshListView data={data} renderItem={draw} extraData={extraData} />;
  const screen = render(list(unit));
  screen.rerender(list(unit));
  expect(draw).toHaveBeenCalledTimes(1);
  unit = 'MW';
  screen.rerender(list(unit));
  expect(screen.getByText('1 MW')).toBeTruthy();
});
