/*
 * Renders the hook with a test store, the device effects and a mocked response, then runs the
 * firmware update action twice. The first run ends with a dialog on the screen, the second with
 * none, and only the second may push a page.
 */
import {act, renderHook} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {deviceOperationEffects} from '@/device/effects/deviceOperationEffects';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {Dialog} from '@/ui/dialogs/Dialog';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {DeviceActionType} from './rows/deviceActions';
import {useRunDeviceAction} from './useRunDeviceAction';

test('opens the firmware page if the service allows an update, but not while a dialog is open', async () => {
  mockResponses({upgrade: {data: {7: 1}}});
  const push = jest.fn();
  const store = createTestStore(deviceOperationEffects);
  const {result} = renderHook(() => useRunDeviceAction({push, isFocused: () => true} as never), {
    wrapper: ({children}) => (
      <Provider store={store}>
        <OverlayHost>{children}</OverlayHost>
      </Provider>
    ),
  });
  const upgrade = () =>
    result.current(DeviceActionType.FIRMWARE_UPDATE, {deviceId: 7, deviceSn: '41', productId: 3} as never);

  // Both calls happen before the response is handled. This covers a dialog that appears while the
  // request is under way, which a check at the time of the tap would miss.
  act(() => {
    upgrade();
    Dialog.showConfirmDialogOrigin({title: 'Another device'});
  });
  await act(async () => void (await waitForPromises()));
  expect(push).not.toHaveBeenCalled();
  // The dialog is still open when this request starts, and is closed before the response.
  act(() => {
    upgrade();
    Dialog.closeDialog();
  });
  await act(async () => void (await waitForPromises()));
  expect(push).toHaveBeenCalledWith('FirmwareHomePage', expect.objectContaining({deviceId: 7}));
});
