/** The data logger that has just been added to a plant, and what its card lets one do with it. */
import {useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import type {GatewayInfo} from '@/device/gatewayInfo';
import {useLoggerScreens} from '@/domain/devices/useLoggerScreens';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REQUEST_GATEWAY_INFO, REQUEST_REMOVE_DEVICE_OF_PLANT} from '@/store/actionTypes';
import type {DeviceId} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {Dialog} from '@/ui/dialogs/Dialog';

type Wanted = {sn?: string; deviceId?: DeviceId};

type AddedLoggerOptions = {
  navigation: Navigation;
  plantId: PlantId;
  onLoad?: (info: GatewayInfo | undefined) => void;
  onDelete?: () => void;
};

const explainRisk = () =>
  Dialog.showSingleOptionDialog({
    title: i18nt('creat_plant79'),
    content: [i18nt('creat_plant80'), i18nt('creat_plant81'), i18nt('creat_plant82')].join('\n'),
  });

export function useAddedLogger({navigation, plantId, onLoad, onDelete}: AddedLoggerOptions) {
  const dispatch = useAppDispatch();
  const [gatewayInfo, setGatewayInfo] = useState<GatewayInfo>();
  const orgRegionId = useAppSelector(state => state.mine.organization.areaId);
  const {openWifiConfiguration} = useLoggerScreens(navigation);

  const load = (wanted: Wanted) =>
    dispatch({
      type: REQUEST_GATEWAY_INFO,
      payload: {
        plantId,
        ...wanted,
        callback: info => {
          if (info) setGatewayInfo(info);
          onLoad?.(info || undefined);
        },
      },
    });

  const remove = ({deviceId, deviceType}: GatewayInfo) => {
    if (deviceId === undefined) return;
    LoadingManager.showLoading();
    dispatch({
      type: REQUEST_REMOVE_DEVICE_OF_PLANT,
      payload: {
        plantId,
        deviceIds: [deviceId],
        deviceType,
        callback: ({status}) => {
          LoadingManager.dismissLoadingNow();
          if (!status) return;
          setGatewayInfo(undefined);
          onDelete?.();
        },
      },
    });
  };

  /** What a logger has found stands on the page of its values, not on its home page. */
  const openFound = ({deviceId, deviceType, systemId}: GatewayInfo) => {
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
    /** For `DataloggerCard`. */
    cardOf: (info: GatewayInfo, {mayDelete}: {mayDelete: boolean}) => ({
      gatewayInfo: info,
      orgRegionId,
      onRiskPress: explainRisk,
      onRefresh: () => load(info),
      onDeletePress: mayDelete ? () => remove(info) : undefined,
      onSubDevicePress: () => openFound(info),
    }),
  };
}
