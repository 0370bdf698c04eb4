import {useEffect, useEffectEvent, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {showDatetimePickerDialog} from '@/ui/dialogs/DateTimePicker';
import {
  getSelectedDate,
  getDateParts,
  getInitialDate,
  getAdjacentDate,
  limitToMaxDate,
  getPeriodLabel,
  getPickerMode,
  type DateParts,
  type PeriodDates,
} from './periodDates';

export type PeriodBarProps = PeriodDates & {
  originPeriodType: Period;
  /** The tabs to show. */
  day?: boolean;
  week?: boolean;
  month?: boolean;
  year?: boolean;
  total?: boolean;
  /** Ignores all presses. */
  disableDataBar?: boolean;
  onDateChange?: (period: Period, parts: DateParts, date: Date) => void;
  onLatestStatusChanged?: (status: {isLatest: boolean}) => void;
  /** Shown next to the date. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const tabs = [
  {flag: 'day', period: PeriodType.Day, title: 'index_26_1_0'},
  {flag: 'week', period: PeriodType.Week, title: 'index_26_1_1'},
  {flag: 'month', period: PeriodType.Month, title: 'index_26_1_2'},
  {flag: 'year', period: PeriodType.Year, title: 'index_26_1_3'},
  {flag: 'total', period: PeriodType.Total, title: 'index_26_1_4'},
] as const satisfies {flag: keyof PeriodBarProps; period: Period; title: MessageKey}[];

/** Provides the texts and press handlers of `PeriodBar`. The parent stores the selected period and its dates. */
export function usePeriodBar(bar: PeriodBarProps) {
  const {originPeriodType: period, disableDataBar = false, onDateChange, onLatestStatusChanged} = bar;
  const date = getSelectedDate(period, bar);
  const label = getPeriodLabel(period, date, bar);
  const checkIsLatest = (of: Period, at: Date | undefined) => !getAdjacentDate(of, at, bar, 1);
  const isLatest = checkIsLatest(period, date);

  const reportLatest = useEffectEvent(() => date && onLatestStatusChanged?.({isLatest}));
  useEffect(() => void reportLatest(), [label, isLatest]);

  const change = (next: Period, nextDate: Date) => {
    if (disableDataBar) return;
    onLatestStatusChanged?.({isLatest: checkIsLatest(next, nextDate)});
    onDateChange?.(next, getDateParts(nextDate), nextDate);
  };
  const createDateHandler = (neighbour: Date | undefined) => neighbour && (() => change(period, neighbour));
  const mode = getPickerMode(period);

  return {
    tabs: tabs
      .filter(({flag}) => bar[flag])
      .map(tab => ({
        period: tab.period,
        title: i18nt(tab.title),
        isSelected: tab.period === period,
        onPress: () => tab.period !== period && change(tab.period, getInitialDate(tab.period, bar)),
      })),
    label,
    /** This and the next handler are undefined if there is no such date. */
    showPrevious: createDateHandler(getAdjacentDate(period, date, bar, -1)),
    showNext: createDateHandler(getAdjacentDate(period, date, bar, 1)),
    openDatePicker:
      mode && bar.maxDate && !disableDataBar
        ? () =>
            showDatetimePickerDialog(date, mode, picked =>
              change(period, bar.maxDate ? limitToMaxDate(picked, bar.maxDate) : picked),
            )
        : undefined,
  };
}
