import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';
import {profileEffects} from '@/profile/effects/profileEffects';
import {UPDATE_MINE_INFO} from '@/store/actionTypes';
import type {UserInfo} from '@/store/slices/mine';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {LogoutPage} from './LogoutPage';
import {LogoutTipPage} from './LogoutTipPage';

// Without this mock, timers of the loading overlay would still run after the tests.
jest.mock('@/foundation/feedback/loadingManager');

/** Opens a page for user 5. `adminId` is the administrator of the organisation whose view is open. */
function open(page: 'tip' | LogoutConditionResult, user: UserInfo = {}, adminId?: string) {
  const store = createTestStore(profileEffects);
  const mine = {userInfo: {id: 5, ...user}, organization: {id: 7, adminId}};
  store.dispatch({type: UPDATE_MINE_INFO, payload: mine});
  const navigation: any = {};
  render(
    <Provider store={store}>
      {page === 'tip' ? (
        <LogoutTipPage navigation={navigation} route={{} as any} />
      ) : (
        <LogoutPage navigation={navigation} route={{params: {conditionResult: page}} as any} />
      )}
    </Provider>,
  );
}

const conditions = () => screen.queryAllByText(/^\d\. /).map(({props}) => props.children as string);
const OWN_PLANTS = 'There are no power plants under the account.';

test.each([
  ['the administrator of an organisation', '5', 4],
  ['any other user', '6', 1],
])('lists the conditions for deleting the account of %s', (_, adminId, count) => {
  open('tip', {}, adminId);
  expect(conditions()).toHaveLength(count);
  expect(conditions().at(-1)).toBe(`${count}. ${OWN_PLANTS}`);
});

test.each([
  ['plants of the user', {exisitUserStationRel: true, exisitStationOrgList: []}, [`1. ${OWN_PLANTS}`]],
  [
    'plants and members of the organisation',
    {exisitStationOrgList: [{}], exisitGroupAndUserOrgList: [{}]},
    [
      '1. There are no power plants under the business',
      '2. There are no organization structure and members under the business',
    ],
  ],
  ['an unknown reason', {}, []],
])(
  'shows the unmet conditions instead of the form if the account cannot be deleted because of %s',
  (_, result, expected) => {
    open({pass: false, ...result});
    expect(conditions()).toEqual(expected);
    expect(screen.queryByText('Complete')).toBeNull();
  },
);

const phone = {countryCode: '44', phoneNumber: '7700900022'};
const email = {email: 'karl@vantrelo.test'};

test.each([
  [
    'the mobile number, or to the e-mail address if the user switches to it',
    {...phone, ...email},
    '+447700900022',
    true,
  ],
  ['the e-mail address if the account has no mobile number', email, 'karl@vantrelo.test', false],
])('offers to send the verification code for deleting an account to %s', (_, user, contact, hasChoice) => {
  open({pass: true}, user);
  expect(screen.getByText(contact)).toBeTruthy();
  const change = screen.queryByText('Switch to email authentication');
  expect(change !== null).toBe(hasChoice);
  if (!change) return;
  fireEvent.press(change);
  expect(screen.getByText('karl@vantrelo.test')).toBeTruthy();
});

test.each([
  ['mobile number', false, {identifier: '447700900022', identityType: 1}],
  ['e-mail address', true, {identifier: 'karl@vantrelo.test', identityType: 2}],
])('deletes the account with the code that was sent to the %s', async (_, isEmail, contact) => {
  const requests = mockResponses({'/password/check/': true, '/cancel/5': {cancelSuccess: true}});
  open({pass: true}, {...phone, ...email});
  if (isEmail) fireEvent.press(screen.getByText('Switch to email authentication'));
  fireEvent.changeText(screen.getByLabelText('Login password'), 'Sunny-2024');
  fireEvent.changeText(screen.getByLabelText('Verification code'), '123456');
  fireEvent.press(screen.getByText('Complete'));
  await waitFor(() => expect(requests).toHaveLength(2));
  expect(JSON.parse(String(requests[1]?.options.body))).toMatchObject({captcha: '123456', ...contact});
});
