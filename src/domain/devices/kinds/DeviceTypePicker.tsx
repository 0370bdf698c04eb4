import {useEffect, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {getDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import type {DeviceTypeItem} from '@/foundation/enums';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {CheckOptionRow} from './CheckOptionRow';

type DeviceTypePickerProps = {
  navigation: Navigation;
  kinds: readonly DeviceTypeItem[];
  /** Returns the device types that are selected at first. */
  load: () => Promise<DeviceTypeItem[]>;
  hint: string;
  /** The text of the button in the header that ends the selection. */
  endText: string;
  onEnd: (selected: DeviceTypeItem[]) => void;
  /** Prevents the user from deselecting all types. */
  requiresSelection?: boolean;
};

/** A page on which the user selects device types. */
export function DeviceTypePicker({
  navigation,
  kinds,
  load,
  hint,
  endText,
  onEnd,
  requiresSelection = false,
}: DeviceTypePickerProps) {
  const [selected, setSelected] = useState<DeviceTypeItem[]>();
  const {bottom} = useInsets();

  useEffect(() => {
    void load().then(setSelected);
  }, [load]);

  useEffect(() => {
    navigation.setOptions({
      headerRight: () => <HeaderTextButton title={endText} onPress={() => selected && onEnd(selected)} />,
    });
  });

  /** Selects or deselects a device type. The selected ones stay in the order of `kinds`. */
  const toggle = (kind: DeviceTypeItem) =>
    setSelected((before = []) => {
      const after = kinds.filter(one => before.includes(one) !== (one === kind));
      return requiresSelection && after.length === 0 ? before : after;
    });

  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <SubText t13 color={ColorPalette.f707487} style={styles.hint}>
        {hint}
      </SubText>
      {selected && (
        <FlatList
          data={kinds}
          extraData={selected}
          keyExtractor={({key}) => key}
          ItemSeparatorComponent={HorizontalSeparator}
          renderItem={({item}) => (
            <CheckOptionRow
              content={getDeviceTypeDesc(item)}
              selected={selected.includes(item)}
              onPress={() => toggle(item)}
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
