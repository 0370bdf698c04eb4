import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {buildTimelineBars} from '@/alert/buildTimelineBars';
import type {RuleId} from '@/domain/alerts/alertService';
import {Constant} from '@/foundation/config/constant';
import {AlarmModuleType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
import {REQUEST_DEVICE_ALERT_TIMELINE, REQUEST_PLANT_ALERT_TIMELINE} from '@/store/actionTypes';
import {useQuery} from '@/store/useQuery';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {AlertChartPanel} from './AlertChartPanel';
import {AlertTimelineView} from './AlertTimelineView';
import type {MeasuredDevice} from './useDeviceCurves';

type AlertAndDeviceHistoryProps = {
  /** The part of the application in which the user opened the alert, such as `plant` or `device`. */
  openedFrom?: string;
  /** The names of the device and the alert. */
  title: string;
  device: MeasuredDevice;
  ruleId?: RuleId | null;
  /** Epoch seconds. */
  startTime: number;
  zone: string;
};

const plantModuleTypes: (string | undefined)[] = [AlarmModuleType.PLANT.type, AlarmModuleType.SUBSYSTEM.type];

/** Shows the measured values of a device on a day, and below them the times at which the alert was active. */
export function AlertAndDeviceHistory({
  openedFrom,
  title,
  device,
  ruleId,
  startTime,
  zone,
}: AlertAndDeviceHistoryProps) {
  const [dayStart, setDayStart] = useState(() => getStartOfDay(getDayInZone(startTime, zone), zone));

  const {deviceId} = device;
  const alertDay = formatInZone(dayStart, zone, Constant.DATE_FOMRATER.CHART_STATISTICS_DATE);
  const timeline = useQuery(
    plantModuleTypes.includes(openedFrom) ? REQUEST_PLANT_ALERT_TIMELINE : REQUEST_DEVICE_ALERT_TIMELINE,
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
      <AlertChartPanel
        device={device}
        dayStart={dayStart}
        zone={zone}
        isTimelineLoading={timeline.isLoading}
        onDayChange={setDayStart}
      />
      <View style={styles.hours}>
        <View style={(timeline.isLoading || timeline.hasFailed) && styles.unknown}>
          <AlertTimelineView
            title={title}
            bars={buildTimelineBars(timeline.data ?? [], dayStart, zone)}
            dayStart={dayStart}
            zone={zone}
          />
        </View>
        {timeline.hasFailed && (
          <View style={styles.failure}>
            <RefreshFailedBar onPress={timeline.reload} />
          </View>
        )}
      </View>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  heading: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  // Fades the timeline until it is loaded. Otherwise it would look like a day without alerts.
  unknown: {opacity: 0.4},
  // Leaves space for the error message above the timeline, so that nothing moves when the message appears.
  hours: {marginTop: -spacing.s12, paddingTop: spacing.s12},
  failure: {position: 'absolute', top: 0, left: 0, right: 0},
});
