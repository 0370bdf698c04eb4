/**
 * The card of one plant in the list. All of it opens the plant, except where another control stands. The surface
 * that takes the press lies behind the content, so that a screen reader finds every control by itself.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {PlantListRow} from '@/store/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PlantCardProps = {plant: PlantListRow; name: string; onPress: () => void; children: ReactNode};

export function PlantCard({plant, name, onPress, children}: PlantCardProps) {
  const isLastViewed = useAppSelector(state => String(state.common.lastViewPlantId) === String(plant.id));
  return (
    <View style={styles.place}>
      <SubTouchableOpacity accessibilityLabel={name} onPress={onPress} style={styles.surface} />
      {children}
      <View style={styles.foot}>
        {isLastViewed && (
          <SubText t11 color={ColorPalette.white} style={styles.lastViewed}>
            {i18nt('plant_last_view')}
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
