import {fireEvent, render} from '@testing-library/react-native';
import {FlatList, RefreshControl, Text} from 'react-native';
import type {RefreshStateValue} from '@/foundation/enums';
import {RefreshListView, RefreshState} from './RefreshListView';

const {Idle, HeaderRefreshing, FooterRefreshing, NoMoreData, Failure, EmptyData} = RefreshState;

function draw(refreshState: RefreshStateValue, data: string[], refreshable = true) {
  const asked: string[] = [];
  const list = (state: RefreshStateValue) => (
    <RefreshListView
      data={data}
      renderItem={({item}) => <Text>{item}</Text>}
      keyExtractor={item => item}
      refreshState={state}
      refreshable={refreshable}
      onHeaderRefresh={state => asked.push(`first page, ${state}`)}
      onFooterRefresh={state => asked.push(`next page, ${state}`)}
      emptyDataComponent={<Text>nothing here</Text>}
    />
  );
  const screen = render(list(refreshState));
  const event = (...[name, ...data]: [string, ...unknown[]]) =>
    fireEvent(screen.UNSAFE_getByType(FlatList), name, ...data);
  const layoutMeasurement = {width: 375, height: 600};
  return {
    asked,
    screen,
    become: (state: RefreshStateValue) => screen.rerender(list(state)),
    layOut: (height: number) => {
      event('layout', {nativeEvent: {layout: layoutMeasurement}});
      event('contentSizeChange', 375, height);
    },
    scrollTo: (y: number) =>
      event('scroll', {
        nativeEvent: {contentOffset: {x: 0, y}, contentSize: {width: 375, height: 2000}, layoutMeasurement},
      }),
  };
}

const FIRST = [`first page, ${HeaderRefreshing}`];
const NEXT = [`next page, ${FooterRefreshing}`];

test.each([
  ['idle', Idle, ['row'], FIRST, NEXT],
  ['loading the first page', HeaderRefreshing, ['row'], [], []],
  ['loading the next page', FooterRefreshing, ['row'], [], []],
  ['complete', NoMoreData, ['row'], FIRST, []],
  ['failed', Failure, ['row'], FIRST, NEXT],
  ['idle without rows', Idle, [], FIRST, []],
])('%s: what a pull and the end of the list ask for', (_, state, data, onPull, onEnd) => {
  const pulled = draw(state, data);
  pulled.screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  expect(pulled.asked).toEqual(onPull);

  const scrolled = draw(state, data);
  scrolled.scrollTo(1300);
  expect(scrolled.asked).toEqual([]);
  scrolled.scrollTo(1400);
  scrolled.scrollTo(1399);
  expect(scrolled.asked).toEqual(onEnd);
});

test('asks once for the next page when the rows leave room below them', () => {
  const {asked, layOut} = draw(Idle, ['row']);
  layOut(900);
  expect(asked).toEqual([]);
  layOut(90);
  layOut(91);
  expect(asked).toEqual(NEXT);
});

test('the end that was reached while the list was renewed counts afterwards', () => {
  const {asked, become, scrollTo} = draw(HeaderRefreshing, ['row']);
  scrollTo(1400);
  expect(asked).toEqual([]);
  become(Idle);
  expect(asked).toEqual(NEXT);
});

test('a page that failed is asked for again when the user comes back to the end, not while he stays', () => {
  const {asked, become, scrollTo} = draw(FooterRefreshing, ['row']);
  scrollTo(1400);
  become(Failure);
  scrollTo(1390);
  expect(asked).toEqual([]);
  scrollTo(800);
  scrollTo(1400);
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
