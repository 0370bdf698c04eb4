/*
 * Shows a tab for each selected device type above a list of the devices of the open type, and
 * hands a tapped device to the self-check page. The types are loaded again whenever the page gets
 * the focus, so the open tab is not stored but worked out on each render from the user's choice
 * and the current types. Two buttons lead to the device search and to the choice of types.
 */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {DeviceSearchList} from '@/domain/devices/search/DeviceSearchList';
import type {DeviceTypeItem} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {useOnReturn} from '@/ui/useOnReturn';
import {IconButton} from '@/ui/widgets/IconButton';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {selectDeviceForCheck} from './selectDeviceForCheck';
import {useSelectedDeviceTypes} from './selfCheckDeviceTypes';

const PAGE_SIZE = 10;

/**
 * A page on which the user selects a device for the self-check. It lists all devices of the account, with a tab for
 * each device type.
 */
export function ItalyDeviceListPage({navigation}: ScreenProps) {
  const kinds = useSelectedDeviceTypes();
  const [chosen, setChosen] = useState<DeviceTypeItem>();
  // Falls back to the first type if none was chosen or the chosen one is no longer selected: with
  // A, B and C and B chosen, removing B opens A. Comparing by identity works because
  // `loadSelectedDeviceTypes` filters the same array each time and so returns the same objects.
  const kind = kinds?.find(one => one === chosen) ?? kinds?.[0];
  const [visitCount, setVisitCount] = useState(0);
  // The count is the `key` of the device list. A new key makes React discard the list and mount a
  // fresh one, so nothing from before the visit to another page remains in it.
  useOnReturn(() => setVisitCount(visitCount + 1));

  // A layout effect runs before the screen is painted, so the header does not appear without its
  // button first.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderIconButton
          icon="seek"
          label={i18nt('plantsearchpage_2')}
          onPress={() => navigateByMerge(navigation, 'ItalyDeviceSearchPage')}
        />
      ),
    });
  }, [navigation]);

  // `kinds` is undefined while the types load, and `kind` is also undefined if the list of types
  // is empty. The page stays blank in both cases.
  if (!kinds || !kind) return <View style={CommonStyles.container} />;
  return (
    <View style={CommonStyles.container}>
      <View style={styles.bar}>
        <ScrollTabBar
          data={kinds.map(getDeviceTypeDesc)}
          activeIndex={kinds.indexOf(kind)}
          onChange={index => setChosen(kinds[index])}
          isFillWidth={false}
          style={styles.kinds}
        />
        <IconButton
          icon="switch-panel"
          label={i18nt('italy_check_1')}
          iconProps={{size: scaleSize(20), color: ColorPalette.f60636B}}
          containerStyle={styles.picker}
          onPress={() => {
            // Keeps the current tab open, even if the user adds device types that come before it.
            setChosen(kind);
            navigateByMerge(navigation, 'ItalyDeviceTypePickerPage');
          }}
        />
      </View>
      <DeviceSearchList
        key={visitCount}
        kind={kind.key}
        pageSize={PAGE_SIZE}
        showsDeviceType
        onPress={device => selectDeviceForCheck(navigation, device)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', backgroundColor: ColorPalette.white},
  kinds: {flex: 1},
  picker: {width: touchTarget, height: touchTarget},
});
