/** Runs the demonstration service inside a test, and replaces the navigator. */
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {createService} from '../../service/app';
import type {ForcedAnswer} from '../../service/controls';
import {Installation} from '../../service/installation';

/** Sends all requests of the application to a new demonstration service. The port selects the data centre. */
export function connectService() {
  const installation = new Installation();
  const china = createService(installation, 'CHINA');
  const international = createService(installation, 'FOREIGN_1');
  // The service prints verification codes instead of sending them.
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  let remainingLosses = 0;
  let lossRule: {to: string; meanwhile?: () => void} | undefined;

  globalThis.fetch = (async (address: string, options: RequestInit) => {
    const {port, pathname, search} = new URL(address);
    const response = await (port === '4011' ? international : china).request(pathname + search, options);
    const isLost = options.method !== 'GET' && lossRule && pathname.includes(lossRule.to);
    if (isLost) {
      lossRule?.meanwhile?.();
      lossRule = undefined;
    }
    if (isLost || remainingLosses-- > 0) throw new TypeError('Network request failed');
    return response;
  }) as never;

  return {
    worlds: installation.worlds,
    force: (answer: ForcedAnswer) => installation.controls.force(answer),
    /**
     * Executes the next `count` requests, but lets them fail with a network error instead of returning the responses.
     */
    loseAnswers: (count: number) => void (remainingLosses = count),
    /**
     * Executes the next request whose path contains `to`, but lets it fail with a network error. Requests with the
     * method GET are not affected. `meanwhile` is called when the service has executed the request.
     */
    loseAnswerTo: (to: string, meanwhile?: () => void) => void (lossRule = {to, meanwhile}),
    /** Returns the paths of all requests so far. */
    requests: () => installation.controls.requests.map(({path}) => path),
  };
}

/** Replaces the navigator. Returns a function that returns the open screens, the top one last. */
export function watchScreens(...names: string[]) {
  let routes = names.map(name => ({name}) as {name: string; params?: object});
  isNavigationReadyRef.current = true;
  navigationRef.current = {
    getRootState: () => ({index: routes.length - 1, routes}),
    resetRoot: (state: {routes: typeof routes}) => (routes = state.routes),
    navigate: (name: string, params?: object) => routes.push({name, params}),
  } as never;
  return () => routes;
}
