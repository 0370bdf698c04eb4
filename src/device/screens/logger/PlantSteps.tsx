/** Where somebody stands who creates a plant: its record is done, its devices are next. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

/**
 * Takes no props, so the picture is fixed: the first step has a tick and muted text, the second a
 * numbered badge and bold text in the theme colour.
 */
export const PlantSteps = () => (
  <View style={styles.bar}>
    <View style={styles.step}>
      <Icon name="xuanzhong-blue" size={SIZE} color={ThemePalette.themeColor} />
      <SubText t12 color={ColorPalette.f707487} style={styles.text}>
        {i18nt('crate_plant_step1')}
      </SubText>
    </View>
    <View style={styles.step}>
      <View style={styles.number}>
        <SubText t12 bold color={ColorPalette.white}>
          2
        </SubText>
      </View>
      <SubText t12 bold theme style={styles.text}>
        {i18nt('crate_plant_step2')}
      </SubText>
    </View>
  </View>
);

/**
 * Shared by the tick and the badge so that both steps line up. It must stay above the styles,
 * which read it while the module loads; the component reads it later, when rendering.
 */
const SIZE = scaleSize(22);

/**
 * Half of SIZE as the radius turns the square badge into a circle: a side of 22 gives a radius of
 * 11.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    columnGap: spacing.s16,
    padding: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  step: {flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  number: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ThemePalette.themeColor,
  },
  text: {flex: 1},
});
