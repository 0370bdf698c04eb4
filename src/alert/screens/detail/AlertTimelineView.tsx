/*
 * Draws one day as a horizontal track and places a bar on it for each alert period, with hour
 * labels and a legend below. Bars and labels go through the same conversion from seconds since the
 * start of the day to a percentage of the day's length, which keeps them aligned at each track
 * width. The only state is the pressed bar. It is compared by identity with the bars passed in,
 * and its time range appears beside the title.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {AlertTimelineBar} from '@/alert/buildTimelineBars';
import {i18nt} from '@/foundation/i18n/i18n';
import {padToTwoDigits} from '@/foundation/units/dateTime';
import {createHourConverter} from '@/foundation/units/zoneDays';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type AlertTimelineViewProps = {
  title: string;
  /**
   * The start and len of a bar are seconds, with start counted from the beginning of the day and
   * not from the epoch. The start also serves as the React key, so two bars of one day must not
   * share it.
   */
  bars: readonly AlertTimelineBar[];
  /** Epoch seconds. */
  dayStart: number;
  zone: string;
};

/**
 * The 24 is not a further hour but the right end of the track, labelled 24:00.
 */
const hours = [0, 4, 8, 12, 16, 20, 24];

/**
 * A timeline with a bar for each period in which the alert was active on a day. A press on a bar shows its start and
 * end time.
 */
export function AlertTimelineView({title, bars, dayStart, zone}: AlertTimelineViewProps) {
  const secondsAt = createHourConverter(dayStart, zone);
  // Dividing by secondsAt(24) instead of a fixed 86400 puts the last label at 100% whatever length
  // the converter gives the day. With 86400 seconds, a bar with start 21600 and len 3600 gets left
  // 25% and a width of about 4.17%.
  const getShareOfDay = (seconds: number) => `${(seconds / secondsAt(24)) * 100}%` as const;
  const [selected, setSelected] = useState<AlertTimelineBar>();
  // A bar selected earlier may no longer be among the current ones, for example after another day
  // was chosen. The search then finds nothing and the old time range disappears, without an effect
  // that resets the state.
  const shown = bars.find(bar => bar === selected);
  return (
    <View>
      <View style={styles.top}>
        <SubText t12 color={ColorPalette.f707487} numberOfLines={2} style={styles.title}>
          {title}
        </SubText>
        <SubText t13 bold color={SELECTED_COLOR}>
          {shown?.range}
        </SubText>
      </View>
      <View style={styles.track}>
        {bars.map(bar => (
          <UnthrottledTouchable
            key={bar.start}
            accessibilityRole="button"
            accessibilityLabel={bar.range}
            aria-pressed={bar === selected}
            accessibilityState={{selected: bar === selected}}
            activeOpacity={0.75}
            hitSlop={barHitSlop}
            onPress={() => setSelected(bar)}
            style={[
              styles.bar,
              bar === selected && styles.selected,
              {left: getShareOfDay(bar.start), width: getShareOfDay(bar.len)},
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
            style={[styles.hour, {left: getShareOfDay(secondsAt(hour))}]}
          >
            {`${padToTwoDigits(hour)}:00`}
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

/** The space beside the timeline. The chart above has the same space, so that their hours are aligned. */
export const TIMELINE_MARGIN = scaleSize(32);

/**
 * Labels are centred on their hour, so those of 0 and 24 reach half this width beyond the track.
 * The margin beside the track has to be at least that wide.
 */
const HOUR_LABEL_WIDTH = scaleSize(32);

const SELECTED_COLOR = '#D07908';
/**
 * Has to be a six-digit hex colour, because the legend appends 66 to it as the alpha value, which
 * is 102 of 255 or 40%. It must also be declared above the styles, which read it while the module
 * loads.
 */
const ALARM_COLOR = ColorPalette.remindColor;

/** Extends the touch area of the bars, because those of short alerts are very thin. */
const barHitSlop = {top: scaleSize(8), bottom: scaleSize(8), left: scaleSize(12), right: scaleSize(12)};

/**
 * The minimum width keeps short alerts visible: one minute of a 24-hour day is about 0.07%, or 0.2
 * points on a track of 300, and is drawn 2 points wide.
 */
const styles = StyleSheet.create({
  top: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, minHeight: scaleSize(32)},
  title: {flex: 1},
  track: {
    marginHorizontal: TIMELINE_MARGIN,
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
    borderColor: ALARM_COLOR,
    backgroundColor: '#FADDB1',
  },
  selected: {backgroundColor: SELECTED_COLOR},
  hours: {height: scaleSize(16), marginTop: spacing.s4, marginHorizontal: TIMELINE_MARGIN},
  // Centres the text below the position of the hour.
  hour: {
    position: 'absolute',
    width: HOUR_LABEL_WIDTH,
    marginLeft: -HOUR_LABEL_WIDTH / 2,
    textAlign: 'center',
  },
  legend: {
    flexDirection: 'row',
    justifyContent: 'center',
    columnGap: spacing.s24,
    marginTop: spacing.s12,
  },
  item: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  swatch: {width: scaleSize(16), height: scaleSize(10), borderWidth: 1, borderRadius: 2},
  alarm: {borderColor: ALARM_COLOR, backgroundColor: `${ALARM_COLOR}66`},
  noAlarm: {borderColor: ColorPalette.fC1C5CF, backgroundColor: ColorPalette.white},
});
