/*
 * Opens pickers in a navigator and checks which requests they dispatch, what they show after a
 * request ends, and what they send back. The store runs no effects: requests are only recorded,
 * and tests end them by calling the callbacks in their payload. `openPicker` builds the store and
 * the navigator, and `getTopScreen` then reads the visible screen and its result from the shared
 * navigation ref. One table tests `splitAtMatch` on its own.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {applyMiddleware, combineReducers, legacy_createStore as createStore} from 'redux';
import {thunk} from 'redux-thunk';
import {PostType} from '@/common/navigation/postBack';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {rootReducer} from '@/store/rootReducer';
import {commonRoutes} from './commonRoutes';
import {splitAtMatch} from './search/splitAtMatch';

/** `navigateByRoot` without type checks, because the tests pass names and parameters of screens as variables. */
const go = navigateByRoot as (name: string, params?: object) => void;

const Opener = () => null;

type DispatchedAction = {type: string; payload?: any};

/** Opens a picker above the screen "Opener". Returns the list of actions that are dispatched afterwards. */
function openPicker(name: string, params: object, ...initialActions: DispatchedAction[]) {
  const dispatched: DispatchedAction[] = [];
  // Stands after `thunk` in the chain, so it sees plain actions but not the functions that `thunk`
  // runs itself.
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    dispatched.push(action as DispatchedAction);
    return next(action);
  };
  const store = createStore(combineReducers(rootReducer), applyMiddleware(thunk, record) as never);
  initialActions.forEach(action => store.dispatch(action));
  // Empties the same array that `record` writes to and the caller receives, so that the prepared
  // actions do not count.
  dispatched.length = 0;

  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <RootStack.Navigator>
          <RootStack.Screen name="Opener" component={Opener} />
          {createScreens(commonRoutes)}
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Set before `go`, which takes no navigation object. A second call of `openPicker` in a test
  // points the ref to the new navigator, so `getTopScreen` reads that one.
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  act(() => go(name, params));
  return dispatched;
}

/** Returns the name of the visible screen, and the result that a picker has sent to it. */
const getTopScreen = () => {
  const route = navigationRef.current?.getCurrentRoute();
  return [route?.name, (route?.params as {post?: unknown} | undefined)?.post];
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('CountryListPage searches 500 ms after the last change of the keyword, and returns the selected country', () => {
  const france = {id: 1, code: 'FR', name: 'France'};
  const params = {type: PostType.MODIFY_PERSONAL_COUNTRY};
  const dispatched = openPicker('CountryListPage', params, {type: 'saveCountryList', payload: [france]});
  const keywords = () => dispatched.map(({payload}) => payload.keyword);

  const field = screen.getByPlaceholderText('Please enter');
  fireEvent.changeText(field, 'f');
  // The second change comes at 400 ms and restarts the wait: nothing is sent until 899 ms, and the
  // request follows at 900 ms. The leading `undefined` belongs to the request made on opening,
  // without a keyword.
  act(() => void jest.advanceTimersByTime(400));
  fireEvent.changeText(field, 'fr');
  act(() => void jest.advanceTimersByTime(499));
  expect(keywords()).toEqual([undefined]);
  act(() => void jest.advanceTimersByTime(1));
  expect(keywords()).toEqual([undefined, 'fr']);

  fireEvent.press(screen.getByRole('radio', {name: 'France'}));
  // The result arrives in the `post` parameter of the opener; 20 is the value of the post type
  // that the picker was opened with.
  expect(getTopScreen()).toEqual(['Opener', {type: 20, curParams: france}]);
});

/** These functions end the request of a picker with an error or with an empty list. */
const endWithCallback = ({payload}: DispatchedAction) => ({
  failed: () => payload.goNextCallback(false),
  empty: () => payload.goNextCallback(true, []),
});
/**
 * This kind of request reports its end through `lifecycleFunc`; a response without a list counts
 * as empty.
 */
const endWithLifecycle = ({payload: {lifecycleFunc}}: DispatchedAction) => ({
  failed: () => lifecycleFunc.onWrong({status: false}),
  empty: () => lifecycleFunc.onRight({}),
});

test.each([
  ['CountryListPage', {type: PostType.MODIFY_BUSINESS_AREA}, endWithCallback],
  ['PhoneAreaCodeListPage', {}, endWithCallback],
  ['CurrencyListPage', {type: 'currency'}, endWithLifecycle],
])('%s shows "Try again" after an error and "No data" for an empty list', (name, params, endRequest) => {
  // The first recorded action is the request on opening, the second the one after the retry. While
  // either is pending, neither text may appear.
  const dispatched = openPicker(name, params);
  const findRetryButton = () => screen.queryByRole('button', {name: /try again/i});
  const findEmptyText = () => screen.queryByText('No data at present');
  expect([findRetryButton(), findEmptyText()]).toEqual([null, null]);

  act(() => endRequest(dispatched[0]!).failed());
  expect(findEmptyText()).toBeNull();
  fireEvent.press(findRetryButton()!);
  expect([findRetryButton(), findEmptyText()]).toEqual([null, null]);
  act(() => endRequest(dispatched[1]!).empty());
  expect(findEmptyText()).toBeTruthy();
});

// In the row with `İSPANYA`, the first letter becomes two code units in lower case. A position
// found in the lower-case text would be 2, although the match starts at 1 in the original. As a
// regular expression, `(` alone would be invalid.
test.each([
  ['ignores upper and lower case', 'France', 'fr', ['', 'Fr', 'ance']],
  ['finds the first of several matches', 'Canada', 'a', ['C', 'a', 'nada']],
  ['treats special characters literally', 'China (Taipei)', '(', ['China ', '(', 'Taipei)']],
  ['finds a match after a letter that is longer in lower case', 'İSPANYA', 'span', ['İ', 'SPAN', 'YA']],
  ['returns the whole text without a keyword', 'France', '', ['France', '', '']],
  ['returns the whole text without a match', 'France', 'x', ['France', '', '']],
])('splitAtMatch %s', (_, name, keyword, parts) => expect(splitAtMatch(name, keyword)).toEqual(parts));

describe('the page for the names of an organisation', () => {
  // `sw` is the code of the service for Swedish.
  const names = [
    {language: 'en', name: 'Sunny Roofs'},
    {language: 'sw', name: 'Soliga tak'},
  ];
  const open = () =>
    openPicker('BusinessNameEditPage', {type: PostType.MODIFY_BUSINESS_NAME_LIST, curParams: names});

  test('saves the names as entered, with the language codes of the service and without empty names', () => {
    open();
    fireEvent.changeText(screen.getByLabelText(/English/), '');
    fireEvent.changeText(screen.getByLabelText(/Deutsch/), ' Sonne ');
    fireEvent.press(screen.getByText('Save'));
    // The emptied English name is dropped, the German one keeps its spaces, and the Swedish one
    // passes through unchanged.
    const saved = [
      {language: 'de', name: ' Sonne '},
      {language: 'sw', name: 'Soliga tak'},
    ];
    expect(getTopScreen()).toEqual(['Opener', {type: 3, curParams: saved}]);
  });

  test('saves no names after a press on "Cancel"', () => {
    open();
    fireEvent.changeText(screen.getByLabelText(/English/), 'Other');
    fireEvent.press(screen.getByText('Cancel'));
    expect(getTopScreen()).toEqual(['Opener', undefined]);
  });
});

test('TimezoneListPage requests the time zones only if the store contains none', () => {
  const params = {type: 'timezone', curParams: 'PRC'};
  expect(openPicker('TimezoneListPage', params)).toHaveLength(1);

  const timezoneList = [{code: 'PRC', displayName: 'Beijing'}];
  const loaded = {type: 'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST', payload: {timezoneList}};
  // The second call builds a new store with the list already in it, so opening the page dispatches
  // nothing. `curParams` is the bare code here, and the entry with that code is checked.
  expect(openPicker('TimezoneListPage', params, loaded)).toHaveLength(0);
  expect(screen.getByRole('radio', {name: 'Beijing', checked: true})).toBeTruthy();
});
