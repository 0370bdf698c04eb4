/** The frame and the title of a card that contains a chart. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/**
 * Sets no margin above or below itself, so the spacing is up to the caller, as in
 * BatteryChartCard.
 */
export const ChartCard = ({children}: {children: ReactNode}) => <View style={styles.card}>{children}</View>;

export const ChartTitle = ({children}: {children: string}) => (
  <SubText t14 bold style={styles.title}>
    {children}
  </SubText>
);

/**
 * WIDTH in BatteryChartCard is calculated from this horizontal margin, padding and border, so
 * changing one of them means changing WIDTH too.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.s16,
    paddingHorizontal: spacing.s12,
    paddingTop: spacing.s12,
    borderWidth: 1,
    borderColor: ColorPalette.fE9E9EA,
    borderRadius: radius.card,
  },
  title: {textAlign: 'center'},
});
