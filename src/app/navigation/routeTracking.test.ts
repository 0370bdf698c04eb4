/*
 * Tests `trackRoute` through its three results: the stored names, the return value and the emitted
 * event. The calls within a test build on each other, because the route before is read from a
 * shared ref.
 */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {currentRouteNameRef, previousRouteNameRef} from '@/foundation/holders/navigation';
import {trackRoute} from './routeTracking';

/**
 * The last name is the focused route: `stack('Root', 'LoginPage')` has index 1.
 */
const stack = (...names: string[]) => ({index: names.length - 1, routes: names.map(name => ({name}))});

// The refs outlive a test, so a name left over would count as the previous route of the next one.
beforeEach(() => {
  currentRouteNameRef.current = undefined;
  previousRouteNameRef.current = undefined;
});

test('names the tab that is shown, not the screen that holds it', () => {
  trackRoute({
    index: 0,
    routes: [{name: 'HomeCard', state: {index: 1, routes: [{name: 'Monitor'}, {name: 'Mine'}]}}],
  });
  expect(currentRouteNameRef.current).toBe('Mine');
});

test('reports a change of route, and none of mere parameters', () => {
  expect(trackRoute(stack('Root', 'LoginPage'))).toBe('LoginPage');
  expect(trackRoute(stack('Root', 'LoginPage'))).toBeUndefined();
  // The second call also moves the current name to the previous one, although the route did not
  // change.
  expect(previousRouteNameRef.current).toBe('LoginPage');
});

test('tells the sign-in page when the user comes back from the choice of organisations, and only then', () => {
  const hear = jest.fn();
  appEventEmitter.addListener('ACTION/BACK', hear);
  for (const top of ['LoginPage', 'LoginChooseBusinessPage', 'LoginPage', 'LanguagePage', 'LoginPage']) {
    trackRoute(stack('Root', top));
  }
  expect(hear.mock.calls).toEqual([[{page: 'LoginChooseBusinessPage'}]]);
});
