/** The whole application, since its navigator hears the phone's back button as well. */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {BackHandler, DeviceEventEmitter} from 'react-native';
import {AppRoot} from '@/app/startup/AppRoot';
import {AccountType} from '@/foundation/enums/accountType';
import {navigationRef} from '@/foundation/holders/navigation';
import {saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {saveLoginDataCenterKey} from '@/foundation/storage/dataCenter';
import {saveAccountType} from '@/foundation/storage/loginInfo';
import {saveToken} from '@/foundation/storage/tokens';
import {connectService} from '@/testing/testService';
import {Dialog} from '@/ui/dialogs/Dialog';
import {openSession} from '../../../service/world/identity';
// Read ahead: on a machine that has never seen the code this takes longer than a test waits for a page.
import './AppNavigator';

const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => undefined);

let service: ReturnType<typeof connectService>;

beforeEach(() => {
  leave.mockClear();
  // Every action is logged while the application is developed.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  service = connectService();
});

const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress', {}));
const open = (name: string) => act(async () => navigationRef.current?.navigate(name));
const pages = () => navigationRef.current?.getRootState()?.routes.map(({name}) => name);
const findButton = (name: string | RegExp) => screen.findByRole('button', {name, disabled: false});
const press = async (name: string) => fireEvent.press(await findButton(name));

test('nobody gets past the agreement, back to it, or back into a registration that is done', async () => {
  render(<AppRoot />);
  await findButton('Agree and continue');
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
  expect(pages()).toEqual(['Root', 'PrivacyServiceAgreementPage']);

  await press('Agree and continue');
  fireEvent.press(await screen.findByText('International'));
  await press('OK');
  const entrance = ['Root', 'PrivacyServiceAgreementPage', 'LoginPage'];
  await waitFor(() => expect(pages()).toEqual(entrance));
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(2);
  expect(pages()).toEqual(entrance);

  await open('RegisterTypePage');
  await open('RegisterSuccessPage');
  await pressBack();
  expect(pages()).toEqual([...entrance, 'RegisterTypePage', 'RegisterSuccessPage']);
});

test('a question takes the press, a page goes back to home, and home asks before it ends', async () => {
  await saveIsNeedShowProtocol4Local(false);
  await saveLoginDataCenterKey('FOREIGN_1');
  await saveToken(openSession(service.worlds.FOREIGN_1, {accountId: 1001}));
  await saveAccountType({accountType: AccountType.PERSONAL_USER});
  render(<AppRoot />);
  await findButton(/^Marsh family home/);

  await open('AccountSecurityPage');
  act(() => Dialog.showConfirmDialogOrigin({title: 'Sure?', positiveClick: () => undefined}));
  await pressBack();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(pages()).toEqual(['Root', 'HomeCard', 'AccountSecurityPage']);
  await pressBack();
  expect(pages()).toEqual(['Root', 'HomeCard']);

  await pressBack();
  await pressBack();
  expect(pages()).toEqual(['Root', 'HomeCard']);
  expect(leave).not.toHaveBeenCalled();
  await press('OK');
  expect(leave).toHaveBeenCalledTimes(1);
});
