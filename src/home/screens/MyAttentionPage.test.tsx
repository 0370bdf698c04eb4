/*
 * Renders the page of followed plants with two plants from a mocked search, and checks the texts
 * of each row and the request sent when a star is pressed. The test store runs the plant operation
 * effects, so the press passes through the same actions as in the page itself.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {AccountType} from '@/foundation/enums/accountType';
import {plantOperationEffects} from '@/plant/effects/plantOperationEffects';
import {UPDATE_ACCOUNT_TYPE} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {MyAttentionPage} from './MyAttentionPage';

const Stack = createStackNavigator();

test('shows the status of each followed plant, and unfollows a plant when its star is pressed', async () => {
  const requests = mockResponses({
    '/v2/search': {
      total: 2,
      data: [
        {
          station: {
            id: 7,
            name: 'Hillside',
            networkStatus: 'PARTIAL_OFFLINE',
            businessWarningStatus: 'ALERTING',
            consumerWarningStatus: 'NORMAL',
          },
        },
        {station: {id: 8, name: 'Lakeside', networkStatus: 'NORMAL', businessWarningStatus: 'NORMAL'}},
      ],
    },
    '/station/follow': true,
  });
  const store = createTestStore(plantOperationEffects);
  // For an organisation account the alarm text follows `businessWarningStatus`. Hillside therefore
  // shows "Alarm", although its `consumerWarningStatus` is NORMAL.
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="MyAttentionPage" component={MyAttentionPage as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Waits for the star of the second plant, so that a mix-up of the rows would send the wrong id
  // below.
  const star = await screen.findByRole('button', {name: 'Following: Lakeside'});
  for (const texts of [
    ['Hillside', 'Communication status', 'Some devices offline', 'Alarm status', 'Alarm'],
    ['Lakeside', 'Communication status', 'Communication is normal', 'Alarm status', 'No alarm'],
  ]) {
    // The texts of a row are joined without separators, so this also checks that each status
    // stands next to its own title.
    expect(screen.root).toHaveTextContent(texts.join(''), {exact: false});
  }

  fireEvent.press(star);
  const findUnfollowing = () => requests.find(({address}) => address.endsWith('/station/follow'));
  // Unfollowing is a DELETE request whose body is an array of ids, here just Lakeside's 8.
  await waitFor(() => expect(findUnfollowing()?.options).toMatchObject({method: 'DELETE', body: '[8]'}));
});
