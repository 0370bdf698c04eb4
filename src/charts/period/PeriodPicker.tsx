import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PeriodBar, type PeriodBarStyles} from './PeriodBar';
import type {PeriodBarProps} from './usePeriodBar';

type PeriodPickerProps = PeriodBarProps & {
  /** The space on both sides of the tabs, in points of the design. */
  periodMarginHorizontal?: number;
};

/** Selects the period and the date of a chart. The tab of the selected period is underlined. */
export const PeriodPicker = ({periodMarginHorizontal = 16, ...bar}: PeriodPickerProps) => (
  <PeriodBar
    {...bar}
    barStyles={{...barStyles, tabs: [styles.tabs, {paddingHorizontal: scaleSize(periodMarginHorizontal)}]}}
  />
);

const styles = StyleSheet.create({
  tabs: {height: scaleSize(40), backgroundColor: ColorPalette.white},
  selectedTab: {paddingTop: 2, borderBottomWidth: 2, borderBottomColor: ThemePalette.themeColor},
  dateRow: {
    height: scaleSize(40),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: ColorPalette.divideLine,
  },
  childrenContainer: {alignItems: 'flex-end', paddingRight: spacing.s16},
});

const barStyles: Omit<PeriodBarStyles, 'tabs'> = {
  selectedTab: styles.selectedTab,
  text: {t14: true},
  selectedText: {t14: true, theme: true, bold: true},
  dateRow: styles.dateRow,
  childrenContainer: styles.childrenContainer,
};
