/** Gives a device of a plant another name. */
import {useState} from 'react';
import {ScrollView} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {P_HANDLE_EDIT_DEVICE, REQUEST_DEVICE_DETAIL} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {DeviceNameDialog} from './DeviceNameDialog';

type EditDeviceParams = {deviceId: DeviceId; plantId: PlantId; systemId: PlantId; deviceName?: string};

export function EditDevicePage({navigation, route: {params}}: ScreenProps<EditDeviceParams>) {
  const {deviceId, plantId, systemId, deviceName = ''} = params;
  // Somebody else may have renamed it since the list was loaded.
  const {data: present} = useAnswer(REQUEST_DEVICE_DETAIL, {deviceId, siteId: plantId});
  const {save, isSaving} = useSave(P_HANDLE_EDIT_DEVICE);
  const [given, setGiven] = useState<string>();
  const name = given ?? (present?.name || deviceName);
  const [isAsking, setAsking] = useState(false);
  /** What the service has refused, to be mended. */
  const [refused, setRefused] = useState<string>();

  const rename = (typed: string) => {
    setAsking(false);
    save({plantId, systemId, deviceId, name: typed}, ok => {
      setRefused(ok ? undefined : typed);
      if (ok) setGiven(typed);
    });
  };

  return (
    <ScrollView style={CommonStyles.container} contentContainerStyle={{paddingTop: spacing.s8}}>
      <SettingItem
        leftTitle={i18nt('editdevicepage1_1')}
        rightValue={name}
        isBusy={isSaving}
        onPress={() => setAsking(true)}
      />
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
