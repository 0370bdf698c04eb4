/** Renders the whole application, because its navigator also listens to the back button. */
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
import {createSession} from '../../../service/world/identity';
// Compiles this code before the tests begin. Otherwise, compiling it could exceed the timeout of the first test.
import './AppNavigator';

/**
 * Replaced, so that an exit is only counted. The spy is shared by both tests, which is why its
 * calls are cleared before each.
 */
const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => undefined);

let service: ReturnType<typeof connectService>;

beforeEach(() => {
  exitApp.mockClear();
  // In development, every action is logged.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  service = connectService();
});

/**
 * Emits the event to which `BackHandler` listens on Android. The asynchronous `act` lets the
 * resulting updates settle before the next check.
 */
const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress', {}));
const openScreen = (name: string) => act(async () => navigationRef.current?.navigate(name));
const getScreenNames = () => navigationRef.current?.getRootState()?.routes.map(({name}) => name);
/**
 * Disabled buttons do not match, so `press` waits until the button can really be used.
 */
const findButton = (name: string | RegExp) => screen.findByRole('button', {name, disabled: false});
const press = async (name: string) => fireEvent.press(await findButton(name));

test('the back button exits on the agreement page and the login page, and does nothing after a registration', async () => {
  render(<AppRoot />);
  await findButton('Agree and continue');
  // The stack has two pages here, so a plain back step would return to `Root`. The press has to
  // count as an exit and leave the stack as it is.
  await pressBack();
  expect(exitApp).toHaveBeenCalledTimes(1);
  expect(getScreenNames()).toEqual(['Root', 'PrivacyServiceAgreementPage']);

  await press('Agree and continue');
  fireEvent.press(await screen.findByText('International'));
  await press('OK');
  const loginStack = ['Root', 'PrivacyServiceAgreementPage', 'LoginPage'];
  await waitFor(() => expect(getScreenNames()).toEqual(loginStack));
  await pressBack();
  // The count includes the exit from the agreement page, so this press adds the second.
  expect(exitApp).toHaveBeenCalledTimes(2);
  expect(getScreenNames()).toEqual(loginStack);

  // Opened first so that there is a page to go back to. Only then does the unchanged stack show
  // that `RegisterSuccessPage` swallows the press.
  await openScreen('RegisterTypePage');
  await openScreen('RegisterSuccessPage');
  await pressBack();
  expect(getScreenNames()).toEqual([...loginStack, 'RegisterTypePage', 'RegisterSuccessPage']);
});

test('the back button closes a dialog, then the page, and finally asks whether to exit the application', async () => {
  // Everything that a signed-in start reads has to be stored before rendering. The key of the data
  // center and the world of the session must match, because the token is created in `FOREIGN_1`.
  await saveIsNeedShowProtocol4Local(false);
  await saveLoginDataCenterKey('FOREIGN_1');
  await saveToken(createSession(service.worlds.FOREIGN_1, {accountId: 1001}));
  await saveAccountType({accountType: AccountType.PERSONAL_USER});
  render(<AppRoot />);
  // Waits for the home page, so that the start does not change the stack after the test has begun
  // to navigate.
  await findButton(/^Marsh family home/);

  await openScreen('AccountSecurityPage');
  // The dialog lies above a page that could itself be closed. The first press may take only the
  // dialog, and the second takes the page.
  act(() => Dialog.showConfirmDialogOrigin({title: 'Sure?', positiveClick: () => undefined}));
  await pressBack();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(getScreenNames()).toEqual(['Root', 'HomeCard', 'AccountSecurityPage']);
  await pressBack();
  expect(getScreenNames()).toEqual(['Root', 'HomeCard']);

  // On the home page, even two presses in a row neither leave the page nor exit. Only the answer
  // "OK" does.
  await pressBack();
  await pressBack();
  expect(getScreenNames()).toEqual(['Root', 'HomeCard']);
  expect(exitApp).not.toHaveBeenCalled();
  await press('OK');
  expect(exitApp).toHaveBeenCalledTimes(1);
});
