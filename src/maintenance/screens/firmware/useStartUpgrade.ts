import {useRef, useState} from 'react';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {START_UPGRADE} from '@/maintenance/firmwareActions';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {useRequest} from '@/store/useRequest';
import {Dialog} from '@/ui/dialogs/Dialog';
import {useSinglePress} from '@/ui/widgets/useSinglePress';
import type {DeviceToUpgrade} from './FirmwareHomePage';
import type {UpgradeForm} from './useUpgradeForm';

/** The range of the timeout, in minutes. */
const MIN_MINUTES = 10;
const MAX_MINUTES = 60;

export type StartUpgradeOptions = {
  device: DeviceToUpgrade;
  form: UpgradeForm;
  /** Called when the service has accepted the upgrade. `order` contains the name of the package and the timeout. */
  onStarted: (order: FirmwareOrder) => void;
  /** Called if the service refuses the upgrade or does not respond. In both cases an upgrade may be running. */
  onFailed: () => void;
};

/**
 * Starts the upgrade that the user has entered in a form. If the service responds slowly, the user can press the button
 * again. The service then accepts one of the requests and refuses the others, whose errors are not shown.
 */
export function useStartUpgrade({device, form, onStarted, onFailed}: StartUpgradeOptions) {
  const request = useRequest();
  const [isSending, setSending] = useState(false);
  const pendingCount = useRef(0);

  const start = () => {
    const {pack, modes, mode} = form;
    const minutes = Number(form.minutes);
    if (!pack) return showToast(i18nt('firmware_update_message_package'));
    if (modes && !mode) return showToast(i18nt('firmware_update_message_mode'));
    if (minutes < MIN_MINUTES || minutes > MAX_MINUTES)
      return showToast(i18nt('firmware_update_message_overtime'));

    const order = {
      deviceId: device.deviceId,
      deviceSn: device.deviceSn,
      product: device.productId,
      gatewayId: device.parDeviceId,
      gatewaySn: device.parDeviceSn,
      firmwareId: pack.id,
      packageName: pack.name,
      upgradeModeCode: mode?.code,
      orderTimeout: String(minutes * 60),
    };
    setSending(true);
    pendingCount.current++;
    request(START_UPGRADE, {order}, (ok, refusal) => {
      const isLast = --pendingCount.current === 0;
      setSending(!isLast);
      if (ok) {
        const extend = JSON.stringify({firmwareName: pack.name});
        return onStarted({extend, orderTimeout: order.orderTimeout});
      }
      onFailed();
      if (refusal && isLast) showErrorMessage(refusal);
    });
  };
  return {start: useSinglePress(start), isSending};
}

const showErrorMessage = (refusal: string) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('alert_level_1'),
    content: refusal,
    positiveClickStr: i18nt('device220'),
    positiveClick: () => {},
  });
