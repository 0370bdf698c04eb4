/** The device tab: every device of the account, one kind at a time. */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIcon} from '@/common/navigation/HeaderIcon';
import {PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getDeviceTypeDesc, parseDeviceTypeByKey} from '@/domain/devices/deviceKinds';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {getPlantAllSupportedDeviceTypeList, type DeviceTypeItem} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ChoiceBar} from '@/ui/dialogs/ChoiceBar';
import {DeviceList} from './list/DeviceList';

/** What the picker of kinds hands back. */
export type PickedKinds = {type: typeof PostType.PICK_DEVICE_TYPE; data: DeviceTypeItem[]};

type Kinds = {offered: DeviceTypeItem[]; shown: DeviceTypeItem};

export function DeviceListPage({navigation, route}: ScreenProps<{payload?: PickedKinds} | undefined>) {
  const [kinds, setKinds] = useState<Kinds>();

  useEffect(() => {
    void getShownDeviceTypeList4Monitor().then(keys => {
      const offered = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
      setKinds(chosen => chosen ?? {offered, shown: parseDeviceTypeByKey(keys[0])});
    });
  }, []);

  usePostBack<PickedKinds>(route, ({type, data}) => {
    if (type !== PostType.PICK_DEVICE_TYPE) return;
    setKinds(before => ({
      offered: data,
      shown: data.find(({key}) => key === before?.shown.key) ?? data[0]!,
    }));
  });
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('business_plate_2')}
        right={
          <>
            <HeaderIcon
              icon="seek"
              label={i18nt('devicesearchpage_2')}
              onPress={() => navigation.push('DeviceSearchPage')}
            />
            <HeaderIcon
              icon="zidingyicanshu"
              label={i18nt('report88')}
              onPress={() => navigation.push('DeviceTypePickerPage')}
            />
          </>
        }
      />
      {kinds && (
        <>
          <ChoiceBar
            items={kinds.offered}
            chosen={kinds.shown}
            titleOf={getDeviceTypeDesc}
            onChange={shown => setKinds({...kinds, shown})}
          />
          <DeviceList kind={kinds.shown} navigation={navigation} />
        </>
      )}
    </View>
  );
}
