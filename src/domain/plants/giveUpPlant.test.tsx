/*
 * Gives up plant 7 in a real navigation container with a fake `fetch`, then checks which pages
 * remain and whether the plant lists are told to renew. Each row of the table sets the answers of
 * the service, the pages opened beforehand and the expected outcome. The container must be
 * rendered, shared through `navigationRef` and filled with pages before the saga starts, because
 * closing the plant's page works on that state.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {RootStack} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {settle, startStore} from '@/testing/testStore';
import {givingUpPlant} from './giveUpPlant';
import {deletePlant} from './plantRecords';

const Screen = () => null;
const plant = (plantId: number) => ['PlantDetailPage', {plantId}] as const;

/**
 * The listener is registered once and serves all rows, so each run clears the count first.
 */
const renewList = jest.fn();
appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, renewList);

/** With what status the deletion is answered, and then the question whether the plant is there. None: no answer. */
type Answers = [deletion?: number, plant?: number];
const DONE: Answers = [200];

// In `[, 412]` the deletion gets no answer, but the question after it fails with
// NO_STATION_EXISTS, so the plant counts as gone and its page closes. In `[]` neither is answered:
// the page stays, yet the lists renew because the deletion may have happened. `[412]` is a plain
// refusal and changes nothing.
test.each<[string, Answers, opened: (readonly [string, object?])[], left: string[], isRenewed: boolean]>([
  ['who looks at it sees the list', DONE, [plant(7)], ['Monitor'], true],
  ['who has begun something else goes on with it', DONE, [plant(7), ['Form']], ['Monitor', 'Form'], true],
  [
    'who looks at another plant stays there',
    DONE,
    [plant(7), plant(8)],
    ['Monitor', 'PlantDetailPage'],
    true,
  ],
  ['who may not give it up still sees it', [412], [plant(7)], ['Monitor', 'PlantDetailPage'], false],
  ['who hears no answer sees the list all the same', [, 412], [plant(7)], ['Monitor'], true],
  ['who may have given it up finds out in the list', [], [plant(7)], ['Monitor', 'PlantDetailPage'], true],
])('once a plant is given up, %s', async (_, [deletion, there], opened, left, isRenewed) => {
  renewList.mockClear();
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={container}>
      <RootStack.Navigator>
        {['Monitor', 'PlantDetailPage', 'Form'].map(name => (
          <RootStack.Screen
            key={name}
            name={name}
            component={Screen}
            getId={({params}) => JSON.stringify(params)}
          />
        ))}
      </RootStack.Navigator>
    </NavigationContainer>,
  );
  navigationRef.current = container;
  isNavigationReadyRef.current = true;
  // `getId` includes the params, so opening plant 8 after plant 7 adds a second detail page
  // instead of reusing the first.
  for (const [name, params] of opened) act(() => container.navigate(name, params));

  // A missing status throws, as `fetch` does when the network fails. The body is the same for each
  // answer, since `checkPlantIsSeen` reads the code only if its request has failed.
  globalThis.fetch = (async (_address: string, {method}: RequestInit) => {
    const status = method === 'DELETE' ? deletion : there;
    if (!status) throw new TypeError('Network request failed');
    return Response.json({code: 'NO_STATION_EXISTS'}, {status});
  }) as never;
  const giveUp = givingUpPlant(({plantId, ...handlers}) => deletePlant({plantIds: [plantId], ...handlers}));
  startStore({
    GIVE_UP: function* () {
      yield* giveUp({plantId: 7});
    },
  }).dispatch({type: 'GIVE_UP'});
  await act(settle);
  expect(container.getRootState()?.routes.map(({name}) => name)).toEqual(left);
  expect(renewList).toHaveBeenCalledTimes(isRenewed ? 1 : 0);
});
