/** The demonstration service without ports, and a navigator that remembers where it was sent. */
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {createService} from '../../service/app';
import type {ForcedAnswer} from '../../service/controls';
import {Installation} from '../../service/installation';

/** Every request of the client goes to the data centre whose address it has. */
export function connectService() {
  const installation = new Installation();
  const china = createService(installation, 'CHINA');
  const international = createService(installation, 'FOREIGN_1');
  // On a terminal it tells the codes that it would send.
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  let lostAnswers = 0;
  let lostAnswer: {to: string; meanwhile?: () => void} | undefined;

  globalThis.fetch = (async (address: string, options: RequestInit) => {
    const {port, pathname, search} = new URL(address);
    const answer = await (port === '4011' ? international : china).request(pathname + search, options);
    const isLost = options.method !== 'GET' && lostAnswer && pathname.includes(lostAnswer.to);
    if (isLost) {
      lostAnswer?.meanwhile?.();
      lostAnswer = undefined;
    }
    if (isLost || lostAnswers-- > 0) throw new TypeError('Network request failed');
    return answer;
  }) as never;

  return {
    worlds: installation.worlds,
    force: (answer: ForcedAnswer) => installation.controls.force(answer),
    /** The service does what the next requests want, but nobody hears of it. */
    loseAnswers: (count: number) => void (lostAnswers = count),
    /** The same for the next change whose path has this text. */
    loseAnswerTo: (to: string, meanwhile?: () => void) => void (lostAnswer = {to, meanwhile}),
    /** The paths of the requests so far. */
    requests: () => installation.controls.requests.map(({path}) => path),
  };
}

/** Lists the screens, the top one last. */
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
