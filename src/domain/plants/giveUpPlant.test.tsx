import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {RootStack} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {remove} from '@/foundation/http/client';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {giveUpPlant} from './giveUpPlant';

const Screen = () => null;
const plant = (plantId: number) => ['PlantDetailPage', {plantId}] as const;

const renewList = jest.fn();
appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, renewList);

test.each([
  ['who looks at it sees the list', 200, [plant(7)], ['Monitor']],
  ['who has begun something else goes on with it', 200, [plant(7), ['Form']], ['Monitor', 'Form']],
  ['who looks at another plant stays there', 200, [plant(7), plant(8)], ['Monitor', 'PlantDetailPage']],
  ['who may not give it up still sees it', 412, [plant(7)], ['Monitor', 'PlantDetailPage']],
] as const)('once a plant is given up, %s', async (_, status, opened, left) => {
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
  for (const [name, params] of opened) act(() => container.navigate(name, params));

  serve({'/station': status === 200 ? true : status});
  startStore({
    GIVE_UP: function* () {
      yield* giveUpPlant(7, () => remove('/station', [7]));
    },
  }).dispatch({type: 'GIVE_UP'});
  await act(settle);
  expect(container.getRootState()?.routes.map(({name}) => name)).toEqual(left);
  expect(renewList).toHaveBeenCalledTimes(status === 200 ? 1 : 0);
});
