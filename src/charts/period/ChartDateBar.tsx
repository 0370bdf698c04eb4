import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {PeriodBar, type PeriodBarStyles} from './PeriodBar';
import type {PeriodBarProps} from './usePeriodBar';

/** Selects the period and the date of a chart. The tab of the selected period is a white card on a grey bar. */
export const ChartDateBar = (bar: PeriodBarProps) => <PeriodBar {...bar} barStyles={barStyles} />;

const styles = StyleSheet.create({
  tabs: {
    height: scaleSize(32),
    marginHorizontal: spacing.s16,
    padding: scaleSize(2),
    borderRadius: radius.card,
    backgroundColor: ColorPalette.fECEDEF,
  },
  selectedTab: {
    borderRadius: scaleSize(6),
    backgroundColor: ColorPalette.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.12)',
  },
  // The arrows make this row higher than the date. With this margin, there are 18 points above and below the date.
  dateRow: {marginVertical: scaleSize(6)},
  childrenContainer: {alignItems: 'flex-end', paddingRight: spacing.s16},
});

const barStyles: PeriodBarStyles = {
  ...styles,
  text: {t13: true, color: ColorPalette.f686666},
  selectedText: {t13: true, bold: true},
};
