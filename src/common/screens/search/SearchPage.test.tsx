/*
 * Tests the search page inside a navigator, together with the history it stores. `open` renders
 * the page and lets its first loading finish; the tests then submit texts through the field. The
 * results are replaced by a line that names the keyword, which reveals whether a search is active
 * and for what.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render} from '@testing-library/react-native';
import {Text} from 'react-native';
import {RootStack} from '@/common/navigation/rootStack';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import {SearchPage} from './SearchPage';

const historyKey = Storage.PLANT_LIST_SEARCH_HISTORY;

const PlantSearch = () => (
  <SearchPage historyKey={historyKey} placeholder="Plant name">
    {keyword => <Text>{`found for ${keyword}`}</Text>}
  </SearchPage>
);

async function open() {
  const screen = render(
    <NavigationContainer>
      <RootStack.Navigator screenOptions={{headerShown: false}}>
        <RootStack.Screen name="PlantSearchPage" component={PlantSearch} />
      </RootStack.Navigator>
    </NavigationContainer>,
  );
  // Lets pending promises, such as the loading of the history, settle inside `act`, so that their
  // state updates are applied before the test goes on.
  await act(async () => undefined);
  return screen;
}

test('the search history shows each keyword once, newest first, and a press on a keyword searches again', async () => {
  const screen = await open();
  const submit = async (text: string) => {
    fireEvent(screen.getByLabelText('Plant name'), 'submitEditing', {nativeEvent: {text}});
    // Recording a keyword is asynchronous. Waiting here keeps the order of the stored entries
    // predictable.
    await act(async () => undefined);
  };
  await submit('roof');
  await submit('barn');
  await submit('roof');
  expect(screen.getByText('found for roof')).toBeTruthy();
  // After roof, barn, roof there are two entries, because the repeated keyword moves to the front.
  expect(await loadDataAsync(historyKey)).toMatchObject([{name: 'roof'}, {name: 'barn'}]);

  // This clears the field, not the history: the results disappear and the earlier keywords return.
  fireEvent.press(screen.getByRole('button', {name: 'Clear'}));
  expect(screen.queryByText(/found for/)).toBeNull();
  fireEvent.press(screen.getByRole('button', {name: 'barn'}));
  expect(screen.getByText('found for barn')).toBeTruthy();
  expect(screen.getByLabelText('Plant name').props.value).toBe('barn');
});

test.each(['', '  '])('a search for "%s" shows the placeholder as a message, and no results', async text => {
  const show = jest.fn();
  toastHostRef.current = {show} as never;
  const screen = await open();
  fireEvent(screen.getByLabelText('Plant name'), 'submitEditing', {nativeEvent: {text}});
  expect(show).toHaveBeenCalledWith(expect.objectContaining({text: 'Plant name'}));
  expect(screen.queryByText(/found for/)).toBeNull();
});
