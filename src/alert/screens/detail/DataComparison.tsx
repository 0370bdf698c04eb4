/** Sets what a device measured on a day beside the times for which its alert lasted. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {timelineBars} from '@/alert/timelineBars';
import type {RuleId} from '@/domain/alerts/alertService';
import {Constant} from '@/foundation/config/constant';
import {AlarmModuleType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {timeInZone} from '@/foundation/units/dateTime';
import {dayInZone, startOfDay} from '@/foundation/units/zoneDays';
import {REQUEST_DEVICE_ALERT_TIMELINE, REQUEST_PLANT_ALERT_TIMELINE} from '@/store/actionTypes';
import {useAnswer} from '@/store/useAnswer';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {AlertChartPanel} from './AlertChartPanel';
import {AlertTimelineView} from './AlertTimelineView';
import type {MeasuredDevice} from './useDeviceCurves';

type DataComparisonProps = {
  /** See `AlarmDetailParams`. */
  openedFrom?: string;
  /** Names the device and the alert. */
  title: string;
  /**
   * Its ids may be null or absent. Without a deviceId no parameters are built for the timeline
   * request.
   */
  device: MeasuredDevice;
  ruleId?: RuleId | null;
  /** Epoch seconds. */
  startTime: number;
  zone: string;
};

/**
 * Typed with undefined so that includes accepts the optional openedFrom. A page opened without an
 * origin is therefore treated like one opened from a device.
 */
const ofPlants: (string | undefined)[] = [AlarmModuleType.PLANT.type, AlarmModuleType.SUBSYSTEM.type];

/**
 * Holds the day that the chart and the timeline share. The chart panel reports another day through
 * onDayChange, and the new dayStart then reaches both views, so they can't show different days.
 */
export function DataComparison({openedFrom, title, device, ruleId, startTime, zone}: DataComparisonProps) {
  // Starts with the day of the alert as it is counted in the given zone, which may differ from the
  // day on the phone. The initialiser runs only on the first render, so a later change of
  // startTime doesn't move the chosen day.
  const [dayStart, setDayStart] = useState(() => startOfDay(dayInZone(startTime, zone), zone));

  const {deviceId} = device;
  // Formatted in the same zone as dayStart. In another zone the start of the day could fall on the
  // previous date, and the request would name the wrong day.
  const alertDay = timeInZone(dayStart, zone, Constant.DATE_FOMRATER.CHART_STATISTICS_DATE);
  const {data: stamps, isLoading} = useAnswer(
    ofPlants.includes(openedFrom) ? REQUEST_PLANT_ALERT_TIMELINE : REQUEST_DEVICE_ALERT_TIMELINE,
    ruleId && deviceId ? {ruleId, deviceId, alertDay, isShowLoading: false} : undefined,
  );

  const heading = i18nt('alertdetailpage_12');
  return (
    <SectionCard>
      <View style={styles.heading}>
        <SubText t15 bold accessibilityRole="header">
          {heading}
        </SubText>
        <IconButton
          icon="interpretation"
          label={`${heading}: ?`}
          iconProps={{size: scaleSize(16), color: ColorPalette.f92959C}}
          onPress={() => Dialog.showPlantTip({title: heading, content: i18nt('alertdetailpage_13')})}
        />
      </View>
      <AlertChartPanel {...{device, dayStart, zone}} isAwaited={isLoading} onDayChange={setDayStart} />
      <View style={isLoading && styles.awaited}>
        <AlertTimelineView {...{title, dayStart, zone}} bars={timelineBars(stamps ?? [], dayStart, zone)} />
      </View>
    </SectionCard>
  );
}

/**
 * While the stamps are absent, the timeline gets an empty list and looks like a day without
 * alerts. Dimming it during loading tells the two apart.
 */
const styles = StyleSheet.create({
  heading: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  // A day without alarms looks otherwise.
  awaited: {opacity: 0.4},
});
