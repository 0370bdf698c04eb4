/**
 * Orders the upgrade that a form describes. While the service is slow to answer it can be ordered again: the service
 * takes one order and refuses the others, and of these the user hears nothing.
 */
import {useRef, useState} from 'react';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {START_UPGRADE} from '@/maintenance/firmwareActions';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {useAsk} from '@/store/useAsk';
import {Dialog} from '@/ui/dialogs/Dialog';
import {useSinglePress} from '@/ui/widgets/useSinglePress';
import type {DeviceToUpgrade} from './FirmwareHomePage';
import type {UpgradeForm} from './useUpgradeForm';

/** How many minutes an upgrade may take. */
const LEAST = 10;
const MOST = 60;

export type Start = {
  device: DeviceToUpgrade;
  form: UpgradeForm;
  /** Hears what is known of the upgrade so far. */
  onStarted: (order: FirmwareOrder) => void;
  /** Another upgrade may be the reason, or the answer alone was lost. */
  onFailed: () => void;
};

export function useStartUpgrade({device, form, onStarted, onFailed}: Start) {
  const ask = useAsk();
  const [isSending, setSending] = useState(false);
  const onTheirWay = useRef(0);

  const start = () => {
    const {pack, modes, mode} = form;
    const minutes = Number(form.minutes);
    if (!pack) return showToast(i18nt('firmware_update_message_package'));
    if (modes && !mode) return showToast(i18nt('firmware_update_message_mode'));
    if (minutes < LEAST || minutes > MOST) return showToast(i18nt('firmware_update_message_overtime'));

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
    onTheirWay.current++;
    ask(START_UPGRADE, {order}, (ok, refusal) => {
      const isLast = --onTheirWay.current === 0;
      setSending(!isLast);
      if (ok) {
        const extend = JSON.stringify({firmwareName: pack.name});
        return onStarted({extend, orderTimeout: order.orderTimeout});
      }
      onFailed();
      if (refusal && isLast) tellRefusal(refusal);
    });
  };
  return {start: useSinglePress(start), isSending};
}

const tellRefusal = (refusal: string) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('alert_level_1'),
    content: refusal,
    positiveClickStr: i18nt('device220'),
    positiveClick: () => {},
  });
