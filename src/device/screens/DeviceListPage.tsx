/** The device tab: every device of the account, one kind at a time. */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {parseDeviceTypeByKey} from '@/device/deviceKinds';
import {getShownDeviceTypeList4Monitor} from '@/device/shownKinds';
import {getPlantAllSupportedDeviceTypeList, type DeviceTypeItem} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {IconButton} from '@/ui/widgets/IconButton';
import {DeviceList} from './list/DeviceList';
import {KindBar} from './list/KindBar';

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

  const icon = {size: scaleSize(22), color: ColorPalette.white};
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('business_plate_2')}
        right={
          <View style={styles.icons}>
            <IconButton
              icon="seek"
              label={i18nt('devicesearchpage_2')}
              iconProps={icon}
              onPress={() => navigation.push('DeviceSearchPage')}
            />
            <IconButton
              icon="zidingyicanshu"
              label={i18nt('report88')}
              iconProps={icon}
              onPress={() => navigation.push('DeviceTypePickerPage')}
            />
          </View>
        }
      />
      {kinds && (
        <>
          <KindBar kinds={kinds.offered} kind={kinds.shown} onChange={shown => setKinds({...kinds, shown})} />
          <DeviceList kind={kinds.shown} navigation={navigation} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  icons: {flexDirection: 'row', columnGap: spacing.s24, marginRight: spacing.s12},
});
