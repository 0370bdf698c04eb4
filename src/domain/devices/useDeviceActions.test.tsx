/*
 * Runs the firmware action of the hook in a test store with the device effects and a prepared
 * response. The overlay host is mounted around it, so that a real dialog can be open when the
 * answer arrives.
 */
import {act, renderHook} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {deviceOperationEffects} from '@/device/effects/deviceOperationEffects';
import {serve, settle, startStore} from '@/testing/testStore';
import {Dialog} from '@/ui/dialogs/Dialog';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {DeviceActionType} from './rows/deviceActions';
import {useDeviceActions} from './useDeviceActions';

test('opens the firmware page if the service allows an update, but not while a dialog is open', async () => {
  serve({upgrade: {data: {7: 1}}});
  const push = jest.fn();
  const store = startStore(deviceOperationEffects);
  const {result} = renderHook(() => useDeviceActions({push, isFocused: () => true} as never), {
    wrapper: ({children}) => (
      <Provider store={store}>
        <OverlayHost>{children}</OverlayHost>
      </Provider>
    ),
  });
  const upgrade = () =>
    result.current(DeviceActionType.FIRMWARE_UPDATE, {deviceId: 7, deviceSn: '41', productId: 3} as never);

  // The request starts before the dialog opens, and its answer is handled only after both. The
  // hook therefore has to look at the screen when the answer comes, not when the user taps.
  act(() => {
    upgrade();
    Dialog.showConfirmDialogOrigin({title: 'Another device'});
  });
  await act(async () => void (await settle()));
  expect(push).not.toHaveBeenCalled();
  // The same answer, 1 with `productId` 3, now leads to the page.
  act(() => {
    upgrade();
    Dialog.closeDialog();
  });
  await act(async () => void (await settle()));
  expect(push).toHaveBeenCalledWith('FirmwareHomePage', expect.objectContaining({deviceId: 7}));
});
