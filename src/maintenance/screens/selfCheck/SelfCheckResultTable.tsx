import {StyleSheet, View} from 'react-native';
import {formatDurationInMs, formatVoltageOrFrequency} from '@/maintenance/selfCheckTexts';
import type {TestItem} from '@/maintenance/services/selfCheckService';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/** The text for each `stepResult`. The table is in English in every language, so these texts are not translated. */
const verdicts: Partial<Record<string, {word: string; color: string}>> = {
  '1': {word: 'PASS', color: ColorPalette.f43CF7C},
  '0': {word: 'FAIL', color: ColorPalette.fD43030},
};

/**
 * The result of one test of the grid protection, as a table: the limit, and the value and the time at which the device
 * has disconnected from the grid.
 */
export function SelfCheckResultTable({item}: {item: TestItem}) {
  const {testItem, stepResult, limitValue, tripValue, limitTime, tripTime} = item;
  const {word, color} = verdicts[stepResult] ?? {word: stepResult, color: ColorPalette.f60636B};
  const rows = [
    ['', 'Limit', 'Trip'],
    ['Value', formatVoltageOrFrequency(testItem, limitValue), formatVoltageOrFrequency(testItem, tripValue)],
    ['Time', formatDurationInMs(limitTime), formatDurationInMs(tripTime)],
  ];
  return (
    <View style={styles.table}>
      <View style={[styles.cell, styles.heading]}>
        <SubText t14 bold color={ColorPalette.f60636B}>
          {testItem}{' '}
          <SubText t14 bold color={color}>
            {word}
          </SubText>
        </SubText>
      </View>
      {rows.map(cells => (
        <View key={cells[0]} style={styles.row}>
          {cells.map((text, column) => (
            <View key={column} style={[styles.cell, column === 0 ? styles.narrow : styles.wide]}>
              <SubText t13 color={ColorPalette.f60636B}>
                {text}
              </SubText>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const lineColor = ColorPalette.fE9E9EA;

const styles = StyleSheet.create({
  table: {borderTopWidth: 1, borderLeftWidth: 1, borderColor: lineColor},
  cell: {
    alignItems: 'center',
    padding: spacing.s8,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: lineColor,
  },
  heading: {backgroundColor: ColorPalette.backgroundColor},
  row: {flexDirection: 'row'},
  narrow: {flex: 1},
  wide: {flex: 2},
});
