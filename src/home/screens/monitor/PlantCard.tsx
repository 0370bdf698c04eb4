import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {getPlantAccessibilityLabel} from '@/home/screens/getPlantAccessibilityLabel';
import {useAppSelector} from '@/store/hooks';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {PlantValue} from './getPlantValues';

type PlantCardProps = {
  plant: PlantListRow;
  values: PlantValue[];
  onPress: () => void;
  children: ReactNode;
};

/** Returns the known values with their titles, such as "Daily production: 21 kWh". */
const formatKnownValues = (values: PlantValue[]) =>
  values.flatMap(({title, value}) =>
    value.isValid ? `${withColonAndSpace(title)}${value.getValue()} ${value.getUnit()}`.trim() : [],
  );

/**
 * The card of a plant in the list. A press anywhere except on another control opens the plant. The pressable surface
 * is behind the content. Its label contains the texts of the whole card, so screen readers skip the content.
 */
export function PlantCard({plant, values, onPress, children}: PlantCardProps) {
  const isLastViewed = useAppSelector(state => String(state.common.lastViewPlantId) === String(plant.id));
  const lastViewedText = isLastViewed && i18nt('plant_last_view');
  return (
    <View style={styles.place}>
      <SubTouchableOpacity
        accessibilityLabel={getPlantAccessibilityLabel(plant, [...formatKnownValues(values), lastViewedText])}
        onPress={onPress}
        style={styles.surface}
      />
      {children}
      <View aria-hidden style={styles.foot}>
        {lastViewedText && (
          <SubText t11 color={ColorPalette.white} style={styles.lastViewed}>
            {lastViewedText}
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
