/**
 * The card of one plant in the list. All of it opens the plant, except where another control stands. The surface
 * that takes the press lies behind the content and says all of it to a screen reader, which passes over the rest.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {beforeValue} from '@/foundation/i18n/joints';
import {spokenPlant} from '@/home/screens/spokenPlant';
import {useAppSelector} from '@/store/hooks';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {PlantValue} from './columnValue';

type PlantCardProps = {
  plant: PlantListRow;
  values: PlantValue[];
  onPress: () => void;
  children: ReactNode;
};

/** Those that are known. */
const spokenValues = (values: PlantValue[]) =>
  values.flatMap(({title, value}) =>
    value.isValid ? `${beforeValue(title)}${value.getValue()} ${value.getUnit()}`.trim() : [],
  );

export function PlantCard({plant, values, onPress, children}: PlantCardProps) {
  const isLastViewed = useAppSelector(state => String(state.common.lastViewPlantId) === String(plant.id));
  const mark = isLastViewed && i18nt('plant_last_view');
  return (
    <View style={styles.place}>
      <SubTouchableOpacity
        accessibilityLabel={spokenPlant(plant, [...spokenValues(values), mark])}
        onPress={onPress}
        style={styles.surface}
      />
      {children}
      <View aria-hidden style={styles.foot}>
        {mark && (
          <SubText t11 color={ColorPalette.white} style={styles.lastViewed}>
            {mark}
          </SubText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {marginBottom: spacing.s8, pointerEvents: 'box-none'},
  surface: {...StyleSheet.absoluteFill, backgroundColor: ColorPalette.white},
  foot: {minHeight: spacing.s16, alignItems: 'flex-end', pointerEvents: 'none'},
  lastViewed: {
    paddingHorizontal: spacing.s8,
    paddingVertical: scaleSize(2),
    overflow: 'hidden',
    borderTopLeftRadius: radius.card,
    backgroundColor: '#B5C5C6',
  },
});
