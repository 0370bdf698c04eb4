/** The stretches of a day for which an alert lasted. A press on one tells its times. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {AlertTimelineBar} from '@/alert/timelineBars';
import {i18nt} from '@/foundation/i18n/i18n';
import {twoDigits} from '@/foundation/units/dateTime';
import {createDayClock} from '@/foundation/units/zoneDays';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {QuickTouchable} from '@/ui/widgets/quickTouch';

type AlertTimelineViewProps = {
  title: string;
  bars: readonly AlertTimelineBar[];
  /** Epoch seconds. */
  dayStart: number;
  zone: string;
};

const hours = [0, 4, 8, 12, 16, 20, 24];

export function AlertTimelineView({title, bars, dayStart, zone}: AlertTimelineViewProps) {
  const secondsAt = createDayClock(dayStart, zone);
  const shareOfDay = (seconds: number) => `${(seconds / secondsAt(24)) * 100}%` as const;
  const [chosen, setChosen] = useState<AlertTimelineBar>();
  const shown = bars.find(bar => bar === chosen);
  return (
    <View>
      <View style={styles.top}>
        <SubText t12 color={ColorPalette.f707487} numberOfLines={2} style={styles.title}>
          {title}
        </SubText>
        <SubText t13 bold color={REMINDER}>
          {shown?.range}
        </SubText>
      </View>
      <View style={styles.track}>
        {bars.map(bar => (
          <QuickTouchable
            key={bar.start}
            accessibilityRole="button"
            accessibilityLabel={bar.range}
            aria-pressed={bar === chosen}
            accessibilityState={{selected: bar === chosen}}
            activeOpacity={0.75}
            hitSlop={reach}
            onPress={() => setChosen(bar)}
            style={[
              styles.bar,
              bar === chosen && styles.chosen,
              {left: shareOfDay(bar.start), width: shareOfDay(bar.len)},
            ]}
          />
        ))}
      </View>
      <View style={styles.hours}>
        {hours.map(hour => (
          <SubText
            key={hour}
            t10
            color={ColorPalette.f92959C}
            style={[styles.hour, {left: shareOfDay(secondsAt(hour))}]}
          >
            {`${twoDigits(hour)}:00`}
          </SubText>
        ))}
      </View>
      <View style={styles.legend}>
        <AlertLegendItem title={i18nt('plant_alert27')} style={styles.alarm} />
        <AlertLegendItem title={i18nt('plant_alert28')} style={styles.noAlarm} />
      </View>
    </View>
  );
}

const AlertLegendItem = ({title, style}: {title: string; style: object}) => (
  <View style={styles.item}>
    <View style={[styles.swatch, style]} />
    <SubText t11 color={ColorPalette.f707487}>
      {title}
    </SubText>
  </View>
);

/** Beside the day, so that its hours lie below those of the chart. */
export const DAY_MARGIN = scaleSize(32);

const HOUR = scaleSize(32);

const REMINDER = '#D07908';
const ALARM = ColorPalette.remindColor;

/** Short alarms are thinner than a finger. */
const reach = {top: scaleSize(8), bottom: scaleSize(8), left: scaleSize(12), right: scaleSize(12)};

const styles = StyleSheet.create({
  top: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, minHeight: scaleSize(32)},
  title: {flex: 1},
  track: {
    marginHorizontal: DAY_MARGIN,
    height: scaleSize(28),
    borderWidth: 1,
    borderColor: ColorPalette.divideLine,
    borderRadius: radius.small,
    backgroundColor: ColorPalette.fF8F8FA,
  },
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    minWidth: 2,
    borderWidth: 0.5,
    borderColor: ALARM,
    backgroundColor: '#FADDB1',
  },
  chosen: {backgroundColor: REMINDER},
  hours: {height: scaleSize(16), marginTop: spacing.s4, marginHorizontal: DAY_MARGIN},
  // The middle of its text stands below the hour.
  hour: {position: 'absolute', width: HOUR, marginLeft: -HOUR / 2, textAlign: 'center'},
  legend: {
    flexDirection: 'row',
    justifyContent: 'center',
    columnGap: spacing.s24,
    marginTop: spacing.s12,
  },
  item: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  swatch: {width: scaleSize(16), height: scaleSize(10), borderWidth: 1, borderRadius: 2},
  alarm: {borderColor: ALARM, backgroundColor: `${ALARM}66`},
  noAlarm: {borderColor: ColorPalette.fC1C5CF, backgroundColor: ColorPalette.white},
});
