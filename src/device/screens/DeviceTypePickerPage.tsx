/*
 * Connects a picker of device types with the stored selection. The stored keys are loaded and
 * matched against the list of supported types, and the picker shows the result. A confirmed
 * selection is checked, saved by key and then sent to the "Device" route as a payload with the
 * full items.
 */
import {useEffect} from 'react';
import {PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {DeviceTypePicker} from '@/domain/devices/kinds/DeviceTypePicker';
import {
  getShownDeviceTypeList4Monitor,
  saveShownDeviceTypeList4Monitor,
} from '@/domain/devices/selectedDeviceTypes';
import {type DeviceTypeItem, getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';

const allTypes = getPlantAllSupportedDeviceTypeList();

async function loadSelectedTypes() {
  const keys = await getShownDeviceTypeList4Monitor();
  // Filtering the supported types, not the stored keys, gives the result the order of `allTypes`
  // and drops a stored key that has no supported type.
  return allTypes.filter(({key}) => keys.includes(key));
}

/** Lets the user select the device types for the "Device" tab and for the search in all plants. */
export function DeviceTypePickerPage({navigation}: ScreenProps) {
  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderTextButton isLeft title={i18nt('all13')} onPress={navigation.goBack} />,
    });
  }, [navigation]);

  const complete = async (selected: DeviceTypeItem[]) => {
    // An empty selection is neither saved nor sent. The page stays open, so the user can pick a
    // type and confirm again.
    if (selected.length === 0) {
      showToast(i18nt('plant599'));
      return;
    }
    await saveShownDeviceTypeList4Monitor(selected.map(({key}) => key));
    // The user can leave while the selection is being saved. It then stays saved, but navigating
    // now would pull the user away from the screen they went to.
    if (!navigation.isFocused()) return;
    navigateByMerge(navigation, 'Device', {payload: {type: PostType.PICK_DEVICE_TYPE, data: selected}});
  };

  return (
    <DeviceTypePicker
      navigation={navigation}
      kinds={allTypes}
      load={loadSelectedTypes}
      hint={i18nt('report88')}
      endText={i18nt('index_250_1_5')}
      onEnd={selected => void complete(selected)}
    />
  );
}
