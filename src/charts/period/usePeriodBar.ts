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
  getDatePickerMode,
  type DateParts,
  type PeriodDates,
} from './periodDates';

export type PeriodBarProps = PeriodDates & {
  originPeriodType: Period;
  /** The flags from `day` to `total` determine which tabs are shown. */
  day?: boolean;
  week?: boolean;
  month?: boolean;
  year?: boolean;
  total?: boolean;
  /** True if the bar ignores all presses. */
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
  const previousDate = getAdjacentDate(period, date, bar, -1);
  const nextDate = getAdjacentDate(period, date, bar, 1);
  const isLatest = !nextDate;

  const reportStatus = useEffectEvent(() => date && onLatestStatusChanged?.({isLatest}));
  useEffect(() => void reportStatus(), [label, isLatest]);

  /** Passes the selected period and date to the parent, which passes them back as props. */
  const select = (newPeriod: Period, newDate: Date) => {
    if (disableDataBar) return;
    onLatestStatusChanged?.({isLatest: !getAdjacentDate(newPeriod, newDate, bar, 1)});
    onDateChange?.(newPeriod, getDateParts(newDate), newDate);
  };
  const mode = getDatePickerMode(period);

  return {
    tabs: tabs
      .filter(({flag}) => bar[flag])
      .map(tab => ({
        period: tab.period,
        title: i18nt(tab.title),
        isSelected: tab.period === period,
        onPress: () => tab.period !== period && select(tab.period, getInitialDate(tab.period, bar)),
      })),
    label,
    /** `showPrevious` and `showNext` are undefined if there is no earlier or later date. */
    showPrevious: previousDate && (() => select(period, previousDate)),
    showNext: nextDate && (() => select(period, nextDate)),
    openDatePicker:
      mode && bar.maxDate && !disableDataBar
        ? () =>
            showDatetimePickerDialog(date, mode, picked =>
              select(period, bar.maxDate ? limitToMaxDate(picked, bar.maxDate) : picked),
            )
        : undefined,
  };
}
