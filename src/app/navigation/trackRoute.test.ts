/*
 * Feeds `trackRoute` with hand-made navigation states and checks the two refs, the returned name
 * and the event. Only the fields that the function reads are filled in: index, routes, name and
 * nested state.
 */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {currentRouteNameRef, previousRouteNameRef} from '@/foundation/holders/navigation';
import {trackRoute} from './trackRoute';

const stack = (...names: string[]) => ({index: names.length - 1, routes: names.map(name => ({name}))});

// Resets the module-wide refs, since `trackRoute` compares each name with the one stored by the
// call before.
beforeEach(() => {
  currentRouteNameRef.current = undefined;
  previousRouteNameRef.current = undefined;
});

test('trackRoute stores the name of the visible tab instead of the screen that contains it', () => {
  trackRoute({
    index: 0,
    routes: [{name: 'HomeCard', state: {index: 1, routes: [{name: 'Monitor'}, {name: 'Mine'}]}}],
  });
  expect(currentRouteNameRef.current).toBe('Mine');
});

test('trackRoute returns the name of a new route, and undefined if the route is still the same', () => {
  expect(trackRoute(stack('Root', 'LoginPage'))).toBe('LoginPage');
  expect(trackRoute(stack('Root', 'LoginPage'))).toBeUndefined();
  // The repeated call overwrites the previous name too, so both refs now hold 'LoginPage'.
  expect(previousRouteNameRef.current).toBe('LoginPage');
});

test('trackRoute emits "ACTION/BACK" only when the user returns from the list of organisations to the login page', () => {
  const listener = jest.fn();
  appEventEmitter.addListener('ACTION/BACK', listener);
  for (const top of ['LoginPage', 'LoginChooseBusinessPage', 'LoginPage', 'LanguagePage', 'LoginPage']) {
    trackRoute(stack('Root', top));
  }
  // Of the three visits to 'LoginPage', the first has no previous route and the last follows
  // 'LanguagePage', so only the middle one emits.
  expect(listener.mock.calls).toEqual([[{page: 'LoginChooseBusinessPage'}]]);
});
