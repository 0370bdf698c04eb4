/*
 * Shows the income as a single row with a picture, reading two fields of the open plant and
 * leaving the formatting to `formatIncome`.
 */
import {Image, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import incomePicture from '@/resources/assets/icon_plant_daily_income.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {usePlantDetail} from '../usePlantDetail';
import {formatIncome} from './formatIncome';

/** Today's income of the open plant. */
export function IncomeRow() {
  // `value` is undefined if there is no income to show, and the placeholder then takes its place.
  // An income of 0 is formatted as "0.00", so it stays visible as a real amount.
  const {value, unit} = formatIncome(usePlantDetail('incomeValue', 'currency'));
  return (
    <View style={styles.row}>
      <Image source={incomePicture} style={styles.picture} />
      <View>
        <SubText t12 color={ColorPalette.f707487}>
          {i18nt('plant_detail_tab_overview_daily_income')}
        </SubText>
        <SubText t18 bold>
          {value ?? Constant.NO_DATA_SHOW}
          <SubText t12>{` ${unit}`}</SubText>
        </SubText>
      </View>
    </View>
  );
}

/**
 * The row has its own white background and padding, so it can be placed directly among the other
 * blocks of a page.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s12,
    paddingVertical: spacing.s24,
    backgroundColor: ColorPalette.white,
  },
  picture: {width: scaleSize(56), height: scaleSize(36)},
});
