import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';
import {format} from '@/foundation/units/units';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize, systemFontScale, WINDOW_WIDTH} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

/** `co2` and `coal` are in tonnes. */
type EnergySavingCardProps = Partial<Pick<PlantDetailState, 'co2' | 'tree' | 'coal'>>;

type Tile = {label: MessageKey; icon: IconName; color: string; unit?: MessageKey};

const tiles: Record<keyof EnergySavingCardProps, Tile> = {
  co2: {label: 'EnergySavingCard_308_1_3', icon: 'carbon-dioxide1', color: '#47BE3D'},
  tree: {
    label: 'EnergySavingCard_308_1_4',
    icon: 'tree-planting1',
    color: '#00B8C3',
    unit: 'EnergySavingCard_308_1_0',
  },
  coal: {label: 'EnergySavingCard_308_1_2', icon: 'coal1', color: '#048FFF'},
};
const names = Object.keys(tiles) as (keyof EnergySavingCardProps)[];

const getTonnesUnit = () => (checkCurrentLanguageIsChinese() ? '吨' : 't');

/** Shows how much CO₂ and coal the production of a plant has saved, and the equivalent number of trees. */
export const EnergySavingCard = (saved: EnergySavingCardProps) => (
  <View style={styles.card}>
    <SubText t15 bold>
      {i18nt('plant_detail_tab_statics_env_benifit')}
    </SubText>
    <View style={styles.tiles}>
      {names.map(name => {
        const {label, icon, color, unit} = tiles[name];
        const value = format({value: saved[name]});
        const unitText = ` ${unit ? i18nt(unit) : getTonnesUnit()}`;
        const fontSize = getFontSize(value, unitText);
        return (
          <View key={name} style={[styles.tile, {backgroundColor: `${color}19`}]}>
            <SubText t11 color={ColorPalette.f707487} numberOfLines={3} style={styles.label}>
              {i18nt(label)}
            </SubText>
            <SubText bold color={ColorPalette.f252B3A} numberOfLines={1} style={{fontSize}}>
              {value}
              <SubText bold style={{fontSize: fontSize * UNIT_SIZE_RATIO}}>
                {unitText}
              </SubText>
            </SubText>
            <Icon name={icon} size={scaleSize(28)} color={color} style={styles.icon} />
          </View>
        );
      })}
    </View>
  </View>
);

/** The font size of the unit, as a fraction of the font size of its value. */
const UNIT_SIZE_RATIO = 12 / 14;
/** The approximate width of a bold character, as a fraction of the font size. */
const LETTER_WIDTH_RATIO = 0.54;
/** The width of a tile without its padding. */
const TEXT_WIDTH = (WINDOW_WIDTH - 2 * spacing.s16 - 2 * spacing.s8) / 3 - 2 * spacing.s8;

/** Returns a font size with which the value and its unit fit on one line. */
const getFontSize = (value: string, unit: string) =>
  Math.min(
    setFontSize(14),
    TEXT_WIDTH / (LETTER_WIDTH_RATIO * systemFontScale * (value.length + unit.length * UNIT_SIZE_RATIO)),
  );

const styles = StyleSheet.create({
  card: {padding: spacing.s16, rowGap: spacing.s16, backgroundColor: ColorPalette.white},
  tiles: {flexDirection: 'row', columnGap: spacing.s8},
  tile: {flex: 1, rowGap: spacing.s4, padding: spacing.s8, borderRadius: radius.small},
  // Aligns the values of all tiles, also if only some of the labels need two lines.
  label: {flexGrow: 1},
  icon: {alignSelf: 'flex-end'},
});
