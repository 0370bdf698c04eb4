/*
 * Checks which page the list requests, and what it shows, for a given state and set of rows.
 * `renderList` plays the parent: it records the requests but does not react to them, so the state
 * stays the same until a test calls `changeState`. Layout and scrolling are simulated by events on
 * the `FlatList`, because nothing is measured in a test.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {FlatList, RefreshControl, Text} from 'react-native';
import type {RefreshStateValue} from '@/foundation/enums';
import {RefreshListView, RefreshState} from './RefreshListView';

const {Idle, HeaderRefreshing, FooterRefreshing, NoMoreData, Failure, EmptyData} = RefreshState;

/**
 * `requested` collects the calls of both handlers in one array, so a comparison also finds a
 * request for the wrong page or one too many.
 */
function renderList(refreshState: RefreshStateValue, data: string[], refreshable = true) {
  const requested: string[] = [];
  const list = (state: RefreshStateValue) => (
    <RefreshListView
      data={data}
      renderItem={({item}) => <Text>{item}</Text>}
      keyExtractor={item => item}
      refreshState={state}
      refreshable={refreshable}
      onHeaderRefresh={state => requested.push(`first page, ${state}`)}
      onFooterRefresh={state => requested.push(`next page, ${state}`)}
      emptyDataComponent={<Text>nothing here</Text>}
    />
  );
  const screen = render(list(refreshState));
  // Looks up the `FlatList` for each event, so that the event reaches the handlers of the latest
  // render.
  const fire = (...[name, ...data]: [string, ...unknown[]]) =>
    fireEvent(screen.UNSAFE_getByType(FlatList), name, ...data);
  const layoutMeasurement = {width: 375, height: 600};
  return {
    requested,
    screen,
    // Renders the same component with a new state, so what the list remembers about its scroll
    // position survives.
    changeState: (state: RefreshStateValue) => screen.rerender(list(state)),
    layOut: (height: number) => {
      fire('layout', {nativeEvent: {layout: layoutMeasurement}});
      fire('contentSizeChange', 375, height);
    },
    // The content is 2000 high and the visible part 600, so the end is reached at y = 2000 - 600 =
    // 1400.
    scrollTo: (y: number) =>
      fire('scroll', {
        nativeEvent: {contentOffset: {x: 0, y}, contentSize: {width: 375, height: 2000}, layoutMeasurement},
      }),
  };
}

/**
 * The text includes the state that the handler received, so the tests check this argument too.
 */
const FIRST_PAGE = [`first page, ${HeaderRefreshing}`];
const NEXT_PAGE = [`next page, ${FooterRefreshing}`];

test.each([
  [
    'an idle list requests the first page on a pull, and the next page at its end',
    Idle,
    ['row'],
    FIRST_PAGE,
    NEXT_PAGE,
  ],
  ['a list requests no other page while the first page loads', HeaderRefreshing, ['row'], [], []],
  ['a list requests no other page while the next page loads', FooterRefreshing, ['row'], [], []],
  [
    'a complete list requests the first page on a pull, and nothing at its end',
    NoMoreData,
    ['row'],
    FIRST_PAGE,
    [],
  ],
  [
    'a list requests the first page on a pull, and the next page at its end, also after a failure',
    Failure,
    ['row'],
    FIRST_PAGE,
    NEXT_PAGE,
  ],
  ['a list without rows requests the first page on a pull, and nothing at its end', Idle, [], FIRST_PAGE, []],
])('%s', (_, state, data, onPull, onEnd) => {
  // The pull and the scrolling get a list each, so that their requests do not mix.
  const pulledList = renderList(state, data);
  pulledList.screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  expect(pulledList.requested).toEqual(onPull);

  const scrolledList = renderList(state, data);
  // At 1300 there are still 100 points below the visible part, which is too far from the end for a
  // request.
  scrolledList.scrollTo(1300);
  expect(scrolledList.requested).toEqual([]);
  scrolledList.scrollTo(1400);
  // A small move at the end must not send a second request, although the state is still the same
  // as before the first one.
  scrolledList.scrollTo(1399);
  expect(scrolledList.requested).toEqual(onEnd);
});

// Such a list cannot be scrolled, so its size has to trigger the request. A height of 900 exceeds
// the visible 600 and requests nothing; 90 does not. The change to 91 must not request the page
// again.
test('a list requests the next page once if its rows do not fill the screen', () => {
  const {requested, layOut} = renderList(Idle, ['row']);
  layOut(900);
  expect(requested).toEqual([]);
  layOut(90);
  layOut(91);
  expect(requested).toEqual(NEXT_PAGE);
});

test('a list requests the next page after a reload if the user reached its end during the reload', () => {
  const {requested, changeState, scrollTo} = renderList(HeaderRefreshing, ['row']);
  scrollTo(1400);
  expect(requested).toEqual([]);
  // No scroll event follows the change of state, so the list has to remember that its end was
  // reached.
  changeState(Idle);
  expect(requested).toEqual(NEXT_PAGE);
});

test('a list requests a failed page again when the user returns to its end, but not while they stay there', () => {
  const {requested, changeState, scrollTo} = renderList(FooterRefreshing, ['row']);
  scrollTo(1400);
  changeState(Failure);
  // At 1390 the user is 10 points from the end and still counts as being there. Only the way back
  // from 800, which is 600 points from the end, requests the page again.
  scrollTo(1390);
  expect(requested).toEqual([]);
  scrollTo(800);
  scrollTo(1400);
  expect(requested).toEqual(NEXT_PAGE);
});

// The two cases press different buttons: the one in the footer if there are rows, and the
// `EmptyView` if there are none.
test.each([
  ['the next page if the list has rows', ['row'], NEXT_PAGE],
  ['the first page if the list has none', [], FIRST_PAGE],
])('a press on "Try again" requests %s', (_, data, expected) => {
  const {requested, screen} = renderList(Failure, data);
  fireEvent.press(screen.getByRole('button', {name: /try again/i}));
  expect(requested).toEqual(expected);
});

test.each([
  ['shows the text for an empty list if the service has returned no rows', EmptyData, true],
  ['does not show the text for an empty list while the first page loads', HeaderRefreshing, false],
  ['does not show the text for an empty list after a failure', Failure, false],
])('%s', (_, state, isShown) => {
  expect(renderList(state, []).screen.queryByText('nothing here') !== null).toBe(isShown);
});

test('a list without `refreshable` cannot be pulled down', () => {
  expect(renderList(Idle, ['row'], false).screen.UNSAFE_queryByType(RefreshControl)).toBeNull();
});

// `data` and `renderItem` are created once, outside `list`, because a new function would change
// the props of the row and render it again.
test('a list renders an unchanged row again only if `extraData` has changed', () => {
  let unit = 'kW';
  const renderItem = jest.fn(({item}: {item: string}) => <Text>{`${item} ${unit}`}</Text>);
  const data = ['1'];
  const list = (extraData: string) => (
    <RefreshListView data={data} renderItem={renderItem} extraData={extraData} />
  );
  const screen = render(list(unit));
  screen.rerender(list(unit));
  expect(renderItem).toHaveBeenCalledTimes(1);
  // `renderItem` reads `unit` when it runs. The item is unchanged, so without the new `extraData`
  // the row would still say "1 kW".
  unit = 'MW';
  screen.rerender(list(unit));
  expect(screen.getByText('1 MW')).toBeTruthy();
});
