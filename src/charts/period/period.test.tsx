/*
 * Renders `ChartDateBar` with fixed dates, presses its controls and compares what it reports with
 * the expected dates. `renderBar` collects the values of both callbacks in one list, so the tests
 * can check their order as well. The props don't change after a report, which makes the bar behave
 * as it does under a parent that hasn't reacted yet. The last test covers the conversion of times
 * to another zone on its own.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import * as picker from '@/ui/dialogs/DateTimePicker';
import {ChartDateBar} from './ChartDateBar';
import {getDateInZone} from './getDateInZone';
import type {PeriodDates} from './periodDates';
import type {PeriodBarProps} from './usePeriodBar';

const {Day, Month, Year, Total, Week} = PeriodType;
/**
 * 10 March, as months count from 0. The time of 14:00 matters: it shows whether the bar reports
 * this very moment or just the same day.
 */
const maxDate = new Date(2024, 2, 10, 14);

/** Renders a `ChartDateBar`, and returns a list of the values that it passes to its callbacks. */
function renderBar(originPeriodType: Period, dates: PeriodDates, more?: Partial<PeriodBarProps>) {
  // Booleans from `onLatestStatusChanged` and objects from `onDateChange`, in the order of the
  // calls.
  const reports: unknown[] = [];
  render(
    <ChartDateBar
      originPeriodType={originPeriodType}
      day
      month
      year
      total
      {...dates}
      {...more}
      onLatestStatusChanged={({isLatest}) => reports.push(isLatest)}
      onDateChange={(period, parts, date) => reports.push({period, parts, date})}
    />,
  );
  return reports;
}

const button = (name: string) => screen.getByRole('button', {name});
/**
 * An element without an accessibility state counts as enabled.
 */
const isDisabled = (name: string) => button(name).props.accessibilityState?.disabled ?? false;

// The columns are the name, the period, the dates, the expected label, and whether the previous
// and the next arrow are enabled. A date after `maxDate` is shown as the latest one: June 2024
// becomes `2024-03`. Without `maxDate`, the label is `--` and both arrows are disabled.
test.each<[string, Period, PeriodDates, string, boolean, boolean]>([
  ['the latest day', Day, {dayDate: maxDate, maxDate}, '2024-03-10', true, false],
  [
    'the day before the latest one',
    Day,
    {dayDate: new Date(2024, 2, 9, 15), maxDate},
    '2024-03-09',
    true,
    true,
  ],
  ['an earlier day', Day, {dayDate: new Date(2024, 2, 8, 15), maxDate}, '2024-03-08', true, true],
  [
    'a month after the latest date',
    Month,
    {monthDate: new Date(2024, 5, 1), maxDate},
    '2024-03',
    true,
    false,
  ],
  ['an earlier year', Year, {yearDate: new Date(2023, 11, 31), maxDate}, '2023', true, true],
  ['all years', Total, {maxDate}, '2020 - 2024', false, false],
  ['all years with a given label', Total, {totalDate: '2018 - 2024', maxDate}, '2018 - 2024', false, false],
  ['a week', Week, {maxDate}, '2020 - 2024', false, false],
  ['a day while the latest date is unknown', Day, {dayDate: maxDate}, '--', false, false],
])(
  'the date bar for %s shows the date, and disables arrows that lead to no other date',
  (_, period, dates, label, hasPrevious, hasNext) => {
    renderBar(period, dates);
    expect(button(label)).toBeTruthy();
    expect([isDisabled('Previous'), isDisabled('Next')]).toEqual([!hasPrevious, !hasNext]);
  },
);

// The columns are the name, the arrow, the period, the date before the press and the expected one.
// Adding or subtracting 24 hours would fail the last two rows: from midnight on 27 March it leads
// back to 23:00 on 25 March, and from midnight on 29 October to 23:00 on the same day.
test.each<[string, string, Period, Date, Date]>([
  [
    'goes from January to December of the previous year',
    'Previous',
    Month,
    new Date(2024, 0, 20, 9),
    new Date(2023, 11, 1),
  ],
  ['does not go beyond the latest date', 'Next', Year, new Date(2023, 4, 17), maxDate],
  ['goes to the latest day even if it is not over', 'Next', Day, new Date(2024, 2, 9, 20), maxDate],
  // On both days, the clocks change in the time zone of the tests. One has 23 hours, the other one 25.
  ['does not skip a day with 23 hours', 'Previous', Day, new Date(2023, 2, 27), new Date(2023, 2, 26)],
  ['does not repeat a day with 25 hours', 'Next', Day, new Date(2023, 9, 29), new Date(2023, 9, 30)],
])('a press on an arrow of the date bar %s ("%s")', (_, arrow, period, from, to) => {
  const reports = renderBar(period, {dayDate: from, monthDate: from, yearDate: from, maxDate});
  // Drops what was reported during rendering, so that the comparison below covers the press alone.
  reports.length = 0;
  fireEvent.press(button(arrow));
  const parts = {year: to.getFullYear(), month: to.getMonth() + 1, day: to.getDate()};
  // The status comes before the date. It is true just for the rows that expect `maxDate` itself.
  expect(reports).toEqual([to === maxDate, {period, parts, date: to}]);
});

test('the date bar reports a pressed tab, but selects it only after the parent has changed the period', () => {
  const monthDate = new Date(2024, 1, 1);
  // `monthDate` is set although the bar starts with days, because the tab reports the date that
  // belongs to its own period.
  const reports = renderBar(Day, {monthDate, maxDate});
  fireEvent.press(screen.getByRole('tab', {name: 'Month'}));
  expect(reports.at(-1)).toMatchObject({period: Month, date: monthDate});
  expect(screen.getByRole('tab', {selected: true})).toHaveTextContent('Day');
});

test('the tabs of the date bar work while the latest date with data is unknown', () => {
  // Neither a date nor `maxDate` is given, so the test checks the period alone.
  const reports = renderBar(Day, {});
  fireEvent.press(screen.getByRole('tab', {name: 'Month'}));
  expect(reports.at(-1)).toMatchObject({period: Month});
});

test('if the user selects a date without data yet, the date bar selects the latest date with data', () => {
  // Keeps the real dialog closed. The test then plays the user by calling the confirm callback
  // that the bar passed to it.
  const show = jest.spyOn(picker, 'showDatetimePickerDialog').mockImplementation(() => undefined);
  const reports = renderBar(Month, {maxDate});
  fireEvent.press(button('2024-03'));
  const [, mode, confirm] = show.mock.lastCall!;
  // January 2025 is after `maxDate`, so the report has to contain `maxDate` instead.
  act(() => confirm?.(new Date(2025, 0, 1)));
  expect(mode).toBe('month');
  expect(reports.at(-1)).toMatchObject({date: maxDate});
});

test('a disabled date bar ignores presses on its arrows and tabs', () => {
  const reports = renderBar(Month, {maxDate}, {disableDataBar: true});
  reports.length = 0;
  fireEvent.press(button('Previous'));
  fireEvent.press(screen.getByRole('tab', {name: 'Year'}));
  expect(reports).toEqual([]);
});

// 20:00 UTC is 04:00 on the next day in Shanghai (UTC+8) and 16:00 on the same day in New York
// (UTC-4 in May). The expected dates are built from local parts, as the result shows the time of
// the zone on the local clock.
test.each([
  ['Asia/Shanghai', new Date(2024, 4, 2, 4)],
  ['America/New_York', new Date(2024, 4, 1, 16)],
])('getDateInZone converts a time to the date and time in %s', (zone, shown) =>
  expect(getDateInZone(new Date('2024-05-01T20:00:00Z'), zone)).toEqual(shown),
);
