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
import {RootStack, screensOf} from '@/common/navigation/rootStack';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {rootReducer} from '@/store/rootReducer';
import {commonRoutes} from './commonRoutes';
import {splitAtMatch} from './search/splitAtMatch';

/** The compiler knows only the application's own screens. */
const go = navigateByRoot as (name: string, params?: object) => void;

const Opener = () => null;

type DispatchedAction = {type: string; payload?: any};

/** Opens a picker above the screen "Opener". Returns what is dispatched from then on. */
function openPicker(name: string, params: object, ...earlier: DispatchedAction[]) {
  const dispatched: DispatchedAction[] = [];
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    dispatched.push(action as DispatchedAction);
    return next(action);
  };
  const store = createStore(combineReducers(rootReducer), applyMiddleware(thunk, record) as never);
  earlier.forEach(action => store.dispatch(action));
  dispatched.length = 0;

  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <RootStack.Navigator>
          <RootStack.Screen name="Opener" component={Opener} />
          {screensOf(commonRoutes)}
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  act(() => go(name, params));
  return dispatched;
}

/** The screen in front, and the post that it has received. */
const inFront = () => {
  const route = navigationRef.current?.getCurrentRoute();
  return [route?.name, (route?.params as {post?: unknown} | undefined)?.post];
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a country is searched once the typing has paused, and comes back with the purpose', () => {
  const france = {id: 1, code: 'FR', name: 'France'};
  const params = {type: PostType.MODIFY_PERSONAL_COUNTRY};
  const dispatched = openPicker('CountryListPage', params, {type: 'saveCountryList', payload: [france]});
  const keywords = () => dispatched.map(({payload}) => payload.keyword);

  const field = screen.getByPlaceholderText('Please enter');
  fireEvent.changeText(field, 'f');
  act(() => void jest.advanceTimersByTime(400));
  fireEvent.changeText(field, 'fr');
  act(() => void jest.advanceTimersByTime(499));
  expect(keywords()).toEqual([undefined]);
  act(() => void jest.advanceTimersByTime(1));
  expect(keywords()).toEqual([undefined, 'fr']);

  fireEvent.press(screen.getByRole('radio', {name: 'France'}));
  expect(inFront()).toEqual(['Opener', {type: 20, curParams: france}]);
});

/** How the service answers a picker: with nothing that can be used, or with no entries. */
const answerBack = ({payload}: DispatchedAction) => ({
  failed: () => payload.goNextCallback(false),
  empty: () => payload.goNextCallback(true, []),
});
const answerRequest = ({payload: {lifecycleFunc}}: DispatchedAction) => ({
  failed: () => lifecycleFunc.onWrong({status: false}),
  empty: () => lifecycleFunc.onRight({}),
});

test.each([
  ['CountryListPage', {type: PostType.MODIFY_BUSINESS_AREA}, answerBack],
  ['PhoneAreaCodeListPage', {}, answerBack],
  ['CurrencyListPage', {type: 'currency'}, answerRequest],
])('%s tells apart what is on its way, what has failed and what is empty', (name, params, answers) => {
  const dispatched = openPicker(name, params);
  const failure = () => screen.queryByRole('button', {name: /try again/i});
  const emptiness = () => screen.queryByText('No data at present');
  expect([failure(), emptiness()]).toEqual([null, null]);

  act(() => answers(dispatched[0]!).failed());
  expect(emptiness()).toBeNull();
  fireEvent.press(failure()!);
  expect([failure(), emptiness()]).toEqual([null, null]);
  act(() => answers(dispatched[1]!).empty());
  expect(emptiness()).toBeTruthy();
});

test.each([
  ['in capitals or not', 'France', 'fr', ['', 'Fr', 'ance']],
  ['the first of several', 'Canada', 'a', ['C', 'a', 'nada']],
  ['signs stand for themselves', 'China (Taipei)', '(', ['China ', '(', 'Taipei)']],
  ['a capital that is longer when small', 'İSPANYA', 'span', ['İ', 'SPAN', 'YA']],
  ['no keyword', 'France', '', ['France', '', '']],
  ['no match', 'France', 'x', ['France', '', '']],
])('the typed letters are found: %s', (_, name, keyword, parts) =>
  expect(splitAtMatch(name, keyword)).toEqual(parts),
);

describe('the names of an organisation', () => {
  const names = [
    {language: 'en', name: 'Sunny Roofs'},
    {language: 'sw', name: 'Soliga tak'},
  ];
  const open = () =>
    openPicker('BusinessNameEditPage', {type: PostType.MODIFY_BUSINESS_NAME_LIST, curParams: names});

  test('are saved as typed, with the language codes of the service and without empty ones', () => {
    open();
    fireEvent.changeText(screen.getByLabelText(/English/), '');
    fireEvent.changeText(screen.getByLabelText(/Deutsch/), ' Sonne ');
    fireEvent.press(screen.getByText('Save'));
    const saved = [
      {language: 'de', name: ' Sonne '},
      {language: 'sw', name: 'Soliga tak'},
    ];
    expect(inFront()).toEqual(['Opener', {type: 3, curParams: saved}]);
  });

  test('stay as they were after "Cancel"', () => {
    open();
    fireEvent.changeText(screen.getByLabelText(/English/), 'Other');
    fireEvent.press(screen.getByText('Cancel'));
    expect(inFront()).toEqual(['Opener', undefined]);
  });
});

test('time zones are asked for only while there are none', () => {
  const params = {type: 'timezone', curParams: 'PRC'};
  expect(openPicker('TimezoneListPage', params)).toHaveLength(1);

  const timezoneList = [{code: 'PRC', displayName: 'Beijing'}];
  const loaded = {type: 'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST', payload: {timezoneList}};
  expect(openPicker('TimezoneListPage', params, loaded)).toHaveLength(0);
  expect(screen.getByRole('radio', {name: 'Beijing', checked: true})).toBeTruthy();
});
