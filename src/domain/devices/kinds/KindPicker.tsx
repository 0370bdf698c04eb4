/** A page on which the user ticks kinds of devices. */
import {useEffect, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {getDeviceTypeDesc} from '@/domain/devices/deviceKinds';
import type {DeviceTypeItem} from '@/foundation/enums';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {CheckOptionRow} from './CheckOptionRow';

type KindPickerProps = {
  navigation: Navigation;
  kinds: readonly DeviceTypeItem[];
  /** Says which are ticked at first. */
  load: () => Promise<DeviceTypeItem[]>;
  hint: string;
  /** The word in the header that ends the choice. */
  endText: string;
  onEnd: (chosen: DeviceTypeItem[]) => void;
  /** The last tick cannot be taken away. */
  needsOne?: boolean;
};

/**
 * Ticks are kept here and reach the caller only through `onEnd`, when the header button is
 * pressed.
 */
export function KindPicker({
  navigation,
  kinds,
  load,
  hint,
  endText,
  onEnd,
  needsOne = false,
}: KindPickerProps) {
  // Undefined until `load` has finished; until then the list is hidden and the header button does
  // nothing. An empty array is different: the list is shown and can be submitted.
  const [chosen, setChosen] = useState<DeviceTypeItem[]>();
  const {bottom} = useInsets();

  // Runs again whenever `load` is a different function, and the result replaces the user's ticks.
  // The caller must therefore pass the same function on each render.
  useEffect(() => {
    void load().then(setChosen);
  }, [load]);

  // Has no dependency list, so the button is replaced after every render. Otherwise it would keep
  // passing on the ticks of an earlier render.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => <HeaderTextButton title={endText} onPress={() => chosen && onEnd(chosen)} />,
    });
  });

  /** In their own order, in whichever they are ticked. */
  const toggle = (kind: DeviceTypeItem) =>
    setChosen((before = []) => {
      // Flips `kind` and leaves the others alone: with kinds A, B, C and ticks A, C, pressing B
      // gives A, B, C, and pressing A gives C. Items are compared by identity, so `load` must
      // return the same objects as in `kinds`.
      const after = kinds.filter(one => before.includes(one) !== (one === kind));
      return needsOne && after.length === 0 ? before : after;
    });

  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      <SubText t13 color={ColorPalette.f707487} style={styles.hint}>
        {hint}
      </SubText>
      {chosen && (
        <FlatList
          data={kinds}
          extraData={chosen}
          keyExtractor={({key}) => key}
          ItemSeparatorComponent={HorizontalSeparator}
          renderItem={({item}) => (
            <CheckOptionRow
              content={getDeviceTypeDesc(item)}
              selected={chosen.includes(item)}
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
