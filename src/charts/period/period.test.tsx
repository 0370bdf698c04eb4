import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import * as picker from '@/ui/dialogs/DateTimePicker';
import {ChartDateBar} from './ChartDateBar';
import {dateInZone} from './dateInZone';
import type {PeriodDates} from './periodDates';
import type {PeriodBarProps} from './usePeriodBar';

const {Day, Month, Year, Total, Week} = PeriodType;
const maxDate = new Date(2024, 2, 10, 14);

/** Draws the bar and gives back everything that it reports. */
function draw(originPeriodType: Period, dates: PeriodDates, more?: Partial<PeriodBarProps>) {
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
const isOff = (name: string) => button(name).props.accessibilityState?.disabled ?? false;

test.each<[string, Period, PeriodDates, string, boolean, boolean]>([
  ['the latest day', Day, {dayDate: maxDate, maxDate}, '2024-03-10', true, false],
  [
    'a day whose next one is not over',
    Day,
    {dayDate: new Date(2024, 2, 9, 15), maxDate},
    '2024-03-09',
    true,
    true,
  ],
  ['an earlier day', Day, {dayDate: new Date(2024, 2, 8, 15), maxDate}, '2024-03-08', true, true],
  ['a date to come', Month, {monthDate: new Date(2024, 5, 1), maxDate}, '2024-03', true, false],
  ['an earlier year', Year, {yearDate: new Date(2023, 11, 31), maxDate}, '2023', true, true],
  ['all years', Total, {maxDate}, '2020 - 2024', false, false],
  ['named years', Total, {totalDate: '2018 - 2024', maxDate}, '2018 - 2024', false, false],
  ['a week', Week, {maxDate}, '2020 - 2024', false, false],
  ['nothing known yet', Day, {dayDate: maxDate}, '--', false, false],
])('%s', (_, period, dates, label, hasPrevious, hasNext) => {
  draw(period, dates);
  expect(button(label)).toBeTruthy();
  expect([isOff('Previous'), isOff('Next')]).toEqual([!hasPrevious, !hasNext]);
});

test.each<[string, Period, string, Date, Date]>([
  ['Previous', Month, 'January goes to December', new Date(2024, 0, 20, 9), new Date(2023, 11, 1)],
  ['Next', Year, 'never beyond the latest date', new Date(2023, 4, 17), maxDate],
  ['Next', Day, 'today is reached in the morning', new Date(2024, 2, 9, 20), maxDate],
  // The clocks of this zone change on both days: one has 23 hours and the other 25.
  ['Previous', Day, 'no day is skipped', new Date(2023, 2, 27), new Date(2023, 2, 26)],
  ['Next', Day, 'no day comes twice', new Date(2023, 9, 29), new Date(2023, 9, 30)],
])('%s in period %i: %s', (arrow, period, _, from, to) => {
  const reports = draw(period, {dayDate: from, monthDate: from, yearDate: from, maxDate});
  reports.length = 0;
  fireEvent.press(button(arrow));
  const parts = {year: to.getFullYear(), month: to.getMonth() + 1, day: to.getDate()};
  expect(reports).toEqual([to === maxDate, {period, parts, date: to}]);
});

test('a tab opens at its own date, and is shown once the owner has taken it over', () => {
  const monthDate = new Date(2024, 1, 1);
  const reports = draw(Day, {monthDate, maxDate});
  fireEvent.press(screen.getByRole('tab', {name: 'Month'}));
  expect(reports.at(-1)).toMatchObject({period: Month, date: monthDate});
  expect(screen.getByRole('tab', {selected: true})).toHaveTextContent('Day');
});

test('a tab can be chosen before anybody knows the latest date', () => {
  const reports = draw(Day, {});
  fireEvent.press(screen.getByRole('tab', {name: 'Month'}));
  expect(reports.at(-1)).toMatchObject({period: Month});
});

test('a picked date is never later than the latest', () => {
  const show = jest.spyOn(picker, 'showDatetimePickerDialog').mockImplementation(() => undefined);
  const reports = draw(Month, {maxDate});
  fireEvent.press(button('2024-03'));
  const [, mode, confirm] = show.mock.lastCall!;
  act(() => confirm?.(new Date(2025, 0, 1)));
  expect(mode).toBe('month');
  expect(reports.at(-1)).toMatchObject({date: maxDate});
});

test('a bar that is off takes no press', () => {
  const reports = draw(Month, {maxDate}, {disableDataBar: true});
  reports.length = 0;
  fireEvent.press(button('Previous'));
  fireEvent.press(screen.getByRole('tab', {name: 'Year'}));
  expect(reports).toEqual([]);
});

test.each([
  ['Asia/Shanghai', new Date(2024, 4, 2, 4)],
  ['America/New_York', new Date(2024, 4, 1, 16)],
])('in %s it is another day', (zone, shown) =>
  expect(dateInZone(new Date('2024-05-01T20:00:00Z'), zone)).toEqual(shown),
);
