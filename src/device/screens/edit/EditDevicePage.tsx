/** Gives a device of a plant another name. */
import {useEffect, useState} from 'react';
import {ScrollView} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useLeaving} from '@/common/navigation/useLeaving';
import {i18nt} from '@/foundation/i18n/i18n';
import {P_HANDLE_EDIT_DEVICE, REQUEST_DEVICE_DETAIL, RESET_DEVICE_DATA_NOT_HOME} from '@/store/actionTypes';
import type {DeviceId} from '@/store/deviceRecord';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {DeviceNameDialog} from './DeviceNameDialog';

type EditDeviceParams = {deviceId: DeviceId; plantId: PlantId; systemId: PlantId; deviceName?: string};

export function EditDevicePage({navigation, route: {params}}: ScreenProps<EditDeviceParams>) {
  const {deviceId, plantId, systemId, deviceName = ''} = params;
  const dispatch = useAppDispatch();
  const [name, setName] = useState(deviceName);
  const [isAsking, setAsking] = useState(false);
  /** What the service has refused, to be mended. */
  const [refused, setRefused] = useState<string>();

  useEffect(() => {
    // Somebody else may have renamed it since the list was loaded.
    const showPresentName = (present: string) =>
      setName(shown => (shown === deviceName ? present || shown : shown));
    dispatch({
      type: REQUEST_DEVICE_DETAIL,
      payload: {
        deviceId,
        siteId: plantId,
        goNextCallback: (_, device) => showPresentName(device?.name ?? ''),
      },
    });
  }, [dispatch, deviceId, plantId, deviceName]);
  useLeaving(navigation, () => dispatch({type: RESET_DEVICE_DATA_NOT_HOME}));

  const rename = (typed: string) => {
    setAsking(false);
    dispatch({
      type: P_HANDLE_EDIT_DEVICE,
      payload: {
        plantId,
        systemId,
        deviceId,
        name: typed,
        goNextCallback: ok => {
          setRefused(ok ? undefined : typed);
          if (ok) setName(typed);
        },
      },
    });
  };

  return (
    <ScrollView style={CommonStyles.container} contentContainerStyle={{paddingTop: spacing.s8}}>
      <SettingItem leftTitle={i18nt('editdevicepage1_1')} rightValue={name} onPress={() => setAsking(true)} />
      {isAsking && (
        <DeviceNameDialog
          title={i18nt('editdevicepage1_1')}
          text={refused ?? name}
          maxLength={20}
          onConfirm={rename}
          onCancel={() => {
            setAsking(false);
            setRefused(undefined);
          }}
        />
      )}
    </ScrollView>
  );
}
