/*
 * Runs a plant removal against a real navigation stack and a faked network, then checks which
 * screens remain and whether the plant list was told to reload. Each row gives the HTTP statuses,
 * the screens opened on top of "Monitor", and the expected outcome. The plant being removed is
 * always 7. The container has to be rendered and stored in `navigationRef` before the action is
 * dispatched, because the removal closes pages through it.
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
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {deletePlant} from './plantRecords';
import {createPlantRemoval} from './plantRemoval';

const Screen = () => null;
const plant = (plantId: number) => ['PlantDetailPage', {plantId}] as const;

const reloadList = jest.fn();
// Registered once for all rows, so the count of calls has to be cleared at the start of each one.
appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, reloadList);

/** HTTP statuses of the deletion and of the following check whether the plant exists. Undefined: no response. */
type Statuses = [deletion?: number, plant?: number];
const DELETED: Statuses = [200];

// If plant 7's page is on top, the removal navigates to "Monitor". If another screen covers it,
// only that page is taken out from below, so the form or plant 8 stays visible.
test.each<
  [string, Statuses, opened: (readonly [string, object?])[], remaining: string[], isReloaded: boolean]
>([
  ["returns from the plant's page to the plant list", DELETED, [plant(7)], ['Monitor'], true],
  [
    'does not close a form that the user has opened in the meantime',
    DELETED,
    [plant(7), ['Form']],
    ['Monitor', 'Form'],
    true,
  ],
  [
    'keeps the page of another plant open',
    DELETED,
    [plant(7), plant(8)],
    ['Monitor', 'PlantDetailPage'],
    true,
  ],
  [
    "keeps the plant's page open if the service refuses the deletion",
    [412],
    [plant(7)],
    ['Monitor', 'PlantDetailPage'],
    false,
  ],
  [
    'returns to the plant list if there is no response, but the plant no longer exists',
    [, 412],
    [plant(7)],
    ['Monitor'],
    true,
  ],
  [
    "keeps the plant's page open, but reloads the list, if the result is unknown",
    [],
    [plant(7)],
    ['Monitor', 'PlantDetailPage'],
    true,
  ],
])('deleting a plant %s', async (_, [deletion, check], opened, remaining, isReloaded) => {
  reloadList.mockClear();
  const container = createNavigationContainerRef<ParamListBase>();
  // `getId` makes the params part of a screen's identity. Without it, opening plant 8 from plant 7
  // would reuse the same page instead of adding a second one.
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
  for (const [name, params] of opened) act(() => container.navigate(name, params));

  // Tells the two requests apart by method: DELETE is the removal, anything else is the check that
  // follows an unanswered removal.
  globalThis.fetch = (async (_address: string, {method}: RequestInit) => {
    const status = method === 'DELETE' ? deletion : check;
    // A rejected fetch stands for a missing response. With `[, 412]` the deletion fails this way
    // and the check then gets 412.
    if (!status) throw new TypeError('Network request failed');
    // The error code matters for the check, where a failed status together with this code means
    // that the plant is gone.
    return Response.json({code: 'NO_STATION_EXISTS'}, {status});
  }) as never;
  const removePlant = createPlantRemoval(({plantId, ...handlers}) =>
    deletePlant({plantIds: [plantId], ...handlers}),
  );
  createTestStore({
    REMOVE_PLANT: function* () {
      yield* removePlant({plantId: 7});
    },
  }).dispatch({type: 'REMOVE_PLANT'});
  // Lets the deletion, the possible check and the navigation finish before the stack is read.
  await act(waitForPromises);
  expect(container.getRootState()?.routes.map(({name}) => name)).toEqual(remaining);
  expect(reloadList).toHaveBeenCalledTimes(isReloaded ? 1 : 0);
});
