import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getDailyProduction} from '@/alert/getDailyProduction';
import {ChartLoading} from '@/charts/ChartLoading';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {ChartParameterPicker} from '@/charts/parameters/ChartParameterPicker';
import {SelectParametersButton} from '@/charts/parameters/SelectParametersButton';
import {getDateInZone} from '@/charts/period/getDateInZone';
import {PeriodPicker} from '@/charts/period/PeriodPicker';
import {getProductionFieldNames} from '@/domain/devices/getProductionFieldNames';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {TIMELINE_MARGIN} from './AlertTimelineView';
import {type MeasuredDevice, useDeviceCurves} from './useDeviceCurves';

type AlertChartPanelProps = {
  device: MeasuredDevice;
  /** Epoch seconds. */
  dayStart: number;
  zone: string;
  /** True while the timeline below the chart is loading. */
  isTimelineLoading: boolean;
  onDayChange: (dayStart: number) => void;
};

/** Returns the last second of the current day in the time zone, in epoch seconds. */
function getEndOfToday(zone: string): number {
  const {day, ...month} = getDayInZone(Date.now() / 1000, zone);
  return getStartOfDay({...month, day: day + 1}, zone) - 1;
}

/** Seconds. */
const HALF_DAY = 43_200;

/** The chart of a device on one day. The user can select another day and other parameters. */
export function AlertChartPanel({
  device,
  dayStart,
  zone,
  isTimelineLoading,
  onDayChange,
}: AlertChartPanelProps) {
  const [latest] = useState(() => getEndOfToday(zone));
  const [isPickerOpen, setPickerOpen] = useState(false);
  const {parameters, selectParameters, records, curves, isLoading, hasFailed, reload} = useDeviceCurves(
    device,
    dayStart,
    zone,
  );
  const production = getDailyProduction(records, device.kind);
  const toCalendarDate = (seconds: number) => getDateInZone(new Date(seconds * 1000), zone);

  return (
    <View>
      <PeriodPicker
        originPeriodType={PeriodType.Day}
        // Use noon: when the clocks change, midnight may not exist in the time zone of the phone.
        dayDate={toCalendarDate(dayStart + HALF_DAY)}
        maxDate={toCalendarDate(latest)}
        onDateChange={(_, day) => onDayChange(getStartOfDay(day, zone))}
        style={styles.period}
      >
        {parameters && <SelectParametersButton onPress={() => setPickerOpen(true)} />}
      </PeriodPicker>
      {/* Show this row even without a value. If the page became shorter, the arrows for the previous and next day could
          move away from the finger. */}
      {getProductionFieldNames(device.kind).energy && (
        <SubText t13 color={ColorPalette.f707487} style={styles.production}>
          {i18nt('businessKey_121_1_134')}{' '}
          <SubText t15 theme bold>
            {production?.getValue() ?? Constant.NO_DATA_SHOW}
          </SubText>{' '}
          {production?.getUnit()}
        </SubText>
      )}
      <View style={styles.legend}>
        {parameters
          ?.filter(({isSelected}) => isSelected)
          .map(({key, title, color = ColorPalette.fCBCBCB}) => (
            <View key={key} style={styles.series}>
              <View style={[styles.dot, {backgroundColor: color}]} />
              <SubText t11 color={ColorPalette.f686666} shouldShowPlaceholder>
                {title}
              </SubText>
            </View>
          ))}
      </View>
      {hasFailed ? (
        <View style={styles.chart}>
          <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />
        </View>
      ) : (
        <View>
          <ChartWithPopup
            chartData={curves}
            parameterList={parameters}
            timezone={zone}
            minSideMargin={TIMELINE_MARGIN}
            style={styles.chart}
          />
          {(isLoading || isTimelineLoading) && <ChartLoading />}
        </View>
      )}
      {isPickerOpen && (
        <ChartParameterPicker
          parameterList={parameters}
          onCancelPress={() => setPickerOpen(false)}
          onConfirmPress={chosen => {
            selectParameters(chosen);
            setPickerOpen(false);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Extends the chart to the edges of the card.
  period: {marginHorizontal: -spacing.s16},
  production: {marginTop: spacing.s12},
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: spacing.s16,
    rowGap: spacing.s4,
    paddingVertical: spacing.s8,
  },
  series: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  dot: {width: scaleSize(8), height: scaleSize(8), borderRadius: scaleSize(4)},
  chart: {height: scaleSize(200), marginBottom: spacing.s12},
});
