/*
 * Replays the layout and scroll events of a list that is covered and then uncovered, and checks
 * that `row 50` stays rendered. The reports with width 0 have to be dropped by the conditions in
 * `./scroller.web`.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {Text} from 'react-native';
import {RefreshListView, RefreshState} from './RefreshListView';

// The phone variant exports undefined, so with it no event would be filtered.
jest.mock('./scroller', () => jest.requireActual('./scroller.web'));

const ROW = 100;
const rows = Array.from({length: 100}, (_, index) => `row ${index}`);

test('a list in a browser still shows the rows at its scroll position after another page has covered it', () => {
  jest.useFakeTimers();
  const {getByTestId, queryByText} = render(
    <RefreshListView
      data={rows}
      renderItem={({item}) => <Text>{item}</Text>}
      keyExtractor={item => item}
      getItemLayout={(_, index) => ({length: ROW, offset: ROW * index, index})}
      refreshState={RefreshState.NoMoreData}
      testID="list"
    />,
  );
  // `FlatList` may render further rows in delayed batches, so the timers run before any row is
  // checked.
  const fire = (name: string, ...event: unknown[]) => {
    fireEvent(getByTestId('list'), name, ...event);
    act(() => jest.runAllTimers());
  };
  const layOut = (size: number) => fire('layout', {nativeEvent: {layout: {width: size, height: size}}});
  const scroll = (y: number, size: number) => {
    // With size 0 the height is 0 too, otherwise 100 * 100 = 10000.
    const contentSize = {width: size, height: size && rows.length * ROW};
    const layoutMeasurement = {width: size, height: size};
    fire('scroll', {nativeEvent: {contentOffset: {x: 0, y}, contentSize, layoutMeasurement}});
  };
  layOut(500);
  fire('contentSizeChange', 500, rows.length * ROW);
  scroll(50 * ROW, 500);
  expect(queryByText('row 50')).not.toBeNull();

  // A browser reports these sizes while another page covers the list.
  layOut(0);
  scroll(0, 0);
  layOut(500);
  expect(queryByText('row 50')).not.toBeNull();
});
