import {useState} from 'react';
import {ScrollView} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {P_HANDLE_EDIT_DEVICE, REQUEST_DEVICE_DETAIL} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {DeviceNameDialog} from './DeviceNameDialog';

type EditDeviceParams = {deviceId: DeviceId; plantId: PlantId; systemId: PlantId; deviceName?: string};

/** Shows the name of a device, and lets the user change it. */
export function EditDevicePage({navigation, route: {params}}: ScreenProps<EditDeviceParams>) {
  const {deviceId, plantId, systemId, deviceName = ''} = params;
  // `deviceName` comes from a list. Another user may have renamed the device since the list was loaded.
  const {data: device} = useQuery(REQUEST_DEVICE_DETAIL, {deviceId, siteId: plantId});
  const {save, isSaving} = useSave(P_HANDLE_EDIT_DEVICE);
  const [savedName, setSavedName] = useState<string>();
  const name = savedName ?? (device?.name || deviceName);
  const [isDialogOpen, setDialogOpen] = useState(false);
  /** The name that could not be saved. The dialog shows it again, so that the user can correct it. */
  const [rejectedName, setRejectedName] = useState<string>();

  const rename = (typed: string) => {
    setDialogOpen(false);
    save({plantId, systemId, deviceId, name: typed}, ok => {
      setRejectedName(ok ? undefined : typed);
      if (ok) setSavedName(typed);
    });
  };

  return (
    <ScrollView style={CommonStyles.container} contentContainerStyle={{paddingTop: spacing.s8}}>
      <SettingItem
        leftTitle={i18nt('editdevicepage1_1')}
        rightValue={name}
        isBusy={isSaving}
        onPress={() => setDialogOpen(true)}
      />
      {isDialogOpen && (
        <DeviceNameDialog
          title={i18nt('editdevicepage1_1')}
          text={rejectedName ?? name}
          maxLength={20}
          onConfirm={rename}
          onCancel={() => {
            setDialogOpen(false);
            setRejectedName(undefined);
          }}
        />
      )}
    </ScrollView>
  );
}
