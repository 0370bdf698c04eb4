/*
 * Lists four energy totals, one row each, with icon, title and value. The rows are driven by a
 * table whose energy field names the property to read from the overview, so a further row needs an
 * entry there and a name in Energy. The values bring their own unit, and the card does no
 * conversion.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import type {UnitValue} from '@/foundation/units/unitValue';
import type {PowerOverview} from '@/store/slices/home';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SplitNumberText} from '@/ui/text/SplitNumberText';
import {SubText} from '@/ui/text/SubText';
import {CardHeading} from './CardHeading';

/**
 * These names must exist in PowerOverview, because the card uses them to index it. They also serve
 * as the keys of the rows.
 */
type Energy = 'dayGeneration' | 'monthGeneration' | 'yearGeneration' | 'totalGeneration';

/**
 * The order here is the order on the card.
 */
const rows: {title: MessageKey; energy: Energy; icon: IconName}[] = [
  {title: 'reducer_home_357_1_2', energy: 'dayGeneration', icon: 'Daily1'},
  {title: 'reducer_home_357_1_3', energy: 'monthGeneration', icon: 'Total1'},
  {title: 'reducer_home_357_1_4', energy: 'yearGeneration', icon: 'Monthly1'},
  {title: 'reducer_home_357_1_5', energy: 'totalGeneration', icon: 'Yearly1'},
];

/** Shows how much energy all plants have produced today, this month, this year and in total. */
export const ProductionOverviewCard = ({overview}: {overview?: PowerOverview}) => (
  <>
    <CardHeading title="homeKey_129_1_1" />
    {rows.map(({title, energy, icon}, index) => (
      <View key={energy} style={[styles.row, index > 0 && styles.line]}>
        <Icon name={icon} size={scaleSize(16)} color={ColorPalette.textContentColor} />
        <SubText t14 numberOfLines={2} style={styles.title}>
          {i18nt(title)}
        </SubText>
        <EnergyText value={overview?.[energy]} />
      </View>
    ))}
  </>
);

/**
 * Before the overview is loaded, both value and unit are empty, so the row keeps its title and its
 * place. An invalid value shows whatever text it returns, but without a unit.
 */
const EnergyText = ({value}: {value?: UnitValue}) => (
  <SplitNumberText
    isSplit={false}
    text={value?.getValue() ?? ''}
    unit={value?.isValid ? value.getUnit() : ''}
    bigStyle={styles.energy}
    smallStyle={styles.unit}
  />
);

/**
 * The rows share the height of the card equally and do not shrink below their minimum. The line is
 * a top border that the first row lacks, so lines appear just between rows.
 */
const styles = StyleSheet.create({
  row: {
    flex: 1,
    minHeight: scaleSize(48),
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    marginHorizontal: spacing.s16,
  },
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderColor: ColorPalette.divideLine},
  title: {flex: 1},
  energy: {fontSize: setFontSize(16), color: ThemePalette.themeColor},
  unit: {fontSize: setFontSize(12), color: ColorPalette.f868686},
});
