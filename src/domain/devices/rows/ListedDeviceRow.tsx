/*
 * Translates a listed device into the props of the row components and picks the component by
 * device type.
 */
import {checkDeviceTypeIsEqual, checkDeviceTypeIsInverter} from '@/domain/devices/deviceTypes';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceType} from '@/foundation/enums';
import type {DeviceAction} from './deviceActions';
import {DeviceRow} from './DeviceRow';
import {InverterDeviceRow} from './InverterDeviceRow';
import {MeterDeviceRow} from './MeterDeviceRow';

type ListedDeviceRowProps = {
  device: ListedDevice;
  actions: readonly DeviceAction[];
  /**
   * Gets the device along with the action, so that a list can use one handler for all its rows.
   */
  onAction: (action: DeviceAction, device: ListedDevice) => void;
  onOpen: (device: ListedDevice) => void;
  /** Called when the user taps the configuration button of a meter. Without this handler, there is no such button. */
  onSetUpMeter?: (device: ListedDevice) => void;
};

/** The list row for a device, depending on its type. */
export function ListedDeviceRow({device, actions, onAction, onOpen, onSetUpMeter}: ListedDeviceRowProps) {
  const {name, deviceSn, kind, state, generationPower, generationEnergy, isConfigured} = device;
  // The props that all three kinds of row share. `keyword` is not among them, so nothing is
  // searched for in the serial number.
  const row = {
    deviceName: name,
    deviceSn,
    deviceType: kind,
    deviceStatus: state,
    plantName: device.stationName,
    // The row components do not know the device object, so the handlers bind it here.
    onItemClicked: () => onOpen(device),
    actions,
    onActionPressed: (action: DeviceAction) => onAction(action, device),
  };
  if (checkDeviceTypeIsInverter(kind)) {
    return <InverterDeviceRow {...row} generationPower={generationPower} generation={generationEnergy} />;
  }
  if (checkDeviceTypeIsEqual(kind, DeviceType.METER)) {
    // Whether the handler exists decides if the button is shown, so a list without it still
    // displays the status.
    return (
      <MeterDeviceRow
        {...row}
        config={isConfigured}
        isConfigEnable={onSetUpMeter !== undefined}
        didClickMeterButton={() => onSetUpMeter?.(device)}
      />
    );
  }
  // Every other type gets the plain row without extra content.
  return <DeviceRow {...row} />;
}
