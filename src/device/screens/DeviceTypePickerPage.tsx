/** Chooses which kinds of devices the device tab and the device search offer. */
import {useEffect} from 'react';
import {PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {KindPicker} from '@/domain/devices/kinds/KindPicker';
import {getShownDeviceTypeList4Monitor, saveShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {getPlantAllSupportedDeviceTypeList, type DeviceTypeItem} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';

const kinds = getPlantAllSupportedDeviceTypeList();

async function loadChosen() {
  const keys = await getShownDeviceTypeList4Monitor();
  return kinds.filter(({key}) => keys.includes(key));
}

export function DeviceTypePickerPage({navigation}: ScreenProps) {
  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderTextButton isLeft title={i18nt('all13')} onPress={navigation.goBack} />,
    });
  }, [navigation]);

  const complete = async (chosen: DeviceTypeItem[]) => {
    if (chosen.length === 0) {
      showToast(i18nt('plant599'));
      return;
    }
    await saveShownDeviceTypeList4Monitor(chosen.map(({key}) => key));
    if (!navigation.isFocused()) return;
    navigateByMerge(navigation, 'Device', {payload: {type: PostType.PICK_DEVICE_TYPE, data: chosen}});
  };

  return (
    <KindPicker
      navigation={navigation}
      kinds={kinds}
      load={loadChosen}
      hint={i18nt('report88')}
      endText={i18nt('index_250_1_5')}
      onEnd={chosen => void complete(chosen)}
    />
  );
}
