/** Chooses which kinds of devices the device tab and the device search offer. */
import {useEffect, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {getDeviceTypeDesc} from '@/domain/devices/deviceKinds';
import {getShownDeviceTypeList4Monitor, saveShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {CheckOptionRow} from './list/CheckOptionRow';

const kinds = getPlantAllSupportedDeviceTypeList();

export function DeviceTypePickerPage({navigation}: ScreenProps) {
  const [keys, setKeys] = useState<string[]>();
  const {bottom} = useInsets();

  useEffect(() => {
    void getShownDeviceTypeList4Monitor().then(setKeys);
  }, []);

  const complete = async () => {
    const chosen = kinds.filter(({key}) => keys?.includes(key));
    if (chosen.length === 0) {
      showToast(i18nt('plant599'));
      return;
    }
    await saveShownDeviceTypeList4Monitor(chosen.map(({key}) => key));
    if (!navigation.isFocused()) return;
    navigateByMerge(navigation, 'Device', {payload: {type: PostType.PICK_DEVICE_TYPE, data: chosen}});
  };

  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderTextButton title={i18nt('all13')} onPress={navigation.goBack} />,
      headerRight: () => <HeaderTextButton title={i18nt('index_250_1_5')} onPress={() => void complete()} />,
    });
  });

  const toggle = (key: string) =>
    setKeys((chosen = []) =>
      chosen.includes(key) ? chosen.filter(other => other !== key) : [...chosen, key],
    );

  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      <SubText t13 color={ColorPalette.f707487} style={styles.hint}>
        {i18nt('report88')}
      </SubText>
      {keys && (
        <FlatList
          data={kinds}
          extraData={keys}
          keyExtractor={({key}) => key}
          ItemSeparatorComponent={HorizontalSeparator}
          renderItem={({item}) => (
            <CheckOptionRow
              content={getDeviceTypeDesc(item)}
              selected={keys.includes(item.key)}
              onPress={() => toggle(item.key)}
            />
          )}
          contentContainerStyle={{paddingBottom: bottom}}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {paddingHorizontal: spacing.s16, paddingVertical: spacing.s12},
});
