/*
 * Keeps the record of one data logger in state and offers the actions that its card needs. `load`
 * fills the state, `remove` clears it once the server has confirmed, and `getCardProps` binds the
 * actions to the record that the card shows. The callbacks `onLoad` and `onDelete` tell the owner
 * about a record that was really found or removed.
 */
import {useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {createInitialGatewayInfo, type GatewayInfo} from '@/device/gatewayInfo';
import {useNativeLoggerScreens} from '@/domain/devices/useNativeLoggerScreens';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REQUEST_GATEWAY_INFO, REQUEST_REMOVE_DEVICE_OF_PLANT} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {Dialog} from '@/ui/dialogs/Dialog';

type LoggerQuery = {sn?: string; deviceId?: DeviceId};

type AddedLoggerOptions = {
  navigation: Navigation;
  plantId: PlantId;
  onLoad?: (info: GatewayInfo) => void;
  onDelete?: () => void;
};

const showSignalRisks = () =>
  Dialog.showSingleOptionDialog({
    title: i18nt('creat_plant79'),
    content: [i18nt('creat_plant80'), i18nt('creat_plant81'), i18nt('creat_plant82')].join('\n'),
  });

/** Loads the data logger that has just been added to a plant, and provides the actions for its card. */
export function useAddedLogger({navigation, plantId, onLoad, onDelete}: AddedLoggerOptions) {
  const request = useRequest();
  const removal = useSave(REQUEST_REMOVE_DEVICE_OF_PLANT);
  const [gatewayInfo, setGatewayInfo] = useState<GatewayInfo>();
  const orgRegionId = useAppSelector(state => state.mine.organization.areaId);
  const {openWifiConfiguration} = useNativeLoggerScreens(navigation);

  // The first value available wins: the loaded record, then the one already shown, then a
  // placeholder made from the serial number. A first load by `sn` without a result therefore shows
  // the placeholder, while a refresh without a result keeps the current card. `onLoad` runs only
  // for a loaded record, not for a placeholder.
  const load = ({sn, deviceId}: LoggerQuery) =>
    request(REQUEST_GATEWAY_INFO, {plantId, sn, deviceId}, (_, info) => {
      // Show the logger even if it is not in the plant's device list yet.
      setGatewayInfo(
        previous => info ?? previous ?? (sn ? createInitialGatewayInfo(plantId, sn, deviceId) : undefined),
      );
      if (info) onLoad?.(info);
    });

  const remove = ({deviceId, deviceType}: GatewayInfo) => {
    // The request names devices by id, so a record without one cannot be removed and the call does
    // nothing.
    if (deviceId === undefined) return;
    // The record stays in state until the answer arrives; if the removal fails, the card remains
    // and `onDelete` is not called.
    removal.save({plantId, deviceIds: [deviceId], deviceType, isShowLoading: true}, ok => {
      if (!ok) return;
      setGatewayInfo(undefined);
      onDelete?.();
    });
  };

  /** Opens the detail page, because the home page of a data logger does not show the connected devices. */
  const openConnectedDevices = ({deviceId, deviceType, systemId}: GatewayInfo) => {
    if (deviceId === undefined) return;
    navigateByMerge(navigation, 'DeviceDetailPage', {
      plantId,
      siteId: plantId,
      systemId,
      deviceId,
      deviceType,
      showSubDevice: true,
      subDevicePressDisable: true,
    });
  };

  return {
    gatewayInfo,
    load,
    openWifiConfiguration: (deviceSn: string) => openWifiConfiguration({deviceSn}),
    /** Returns the props for `DataloggerCard`. */
    getCardProps: (info: GatewayInfo, {mayDelete}: {mayDelete: boolean}) => ({
      gatewayInfo: info,
      orgRegionId,
      onRiskPress: showSignalRisks,
      // `load` takes just `sn` and `deviceId` from the record, so a refresh asks for the same
      // logger again.
      onRefresh: () => load(info),
      onDeletePress: mayDelete ? () => remove(info) : undefined,
      onSubDevicePress: () => openConnectedDevices(info),
    }),
  };
}
