/*
 * Draws the home card of an inverter from the state that useDeviceHomeData returns, and requests
 * nothing itself. Until the device has loaded or failed, power and energy come from the values
 * passed in, so the card has numbers at once; after that getDeviceProduction supplies them. The
 * status badge receives the whole state along with an icon, colour and text parsed from the state
 * of the device. The chart has its own loading and failure state, so it can fail and be reloaded
 * while the rest of the card stays as it is.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {getDeviceProduction} from '@/device/getDeviceProduction';
import {
  parseDeviceStatusDesc,
  parseDeviceStatusIcon,
  parseDeviceStatusIconColor,
} from '@/domain/devices/deviceStatuses';
import {getDeviceTimeZone} from '@/domain/devices/getDeviceTimeZone';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {ProductionValue} from '@/domain/devices/rows/ProductionValue';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {convert, VarType} from '@/foundation/units/units';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {DeviceStatusBadge} from './DeviceStatusBadge';
import type {DeviceHomeData} from './useDeviceHomeData';

/**
 * Stands in for the chart data until there is some. It is created once outside the component, so
 * the chart receives the same object on each render instead of a new one.
 */
const EMPTY_DAY = {periodType: PeriodType.Day};

/**
 * `generationPower` and `generationEnergy` come from the list of devices. They are shown until the device is loaded.
 */
type InverterHomeCardProps = DeviceHomeData & Pick<DevicePageParams, 'generationPower' | 'generationEnergy'>;

/** Shows the status of an inverter, its current power, its production of today and a chart of its power. */
export function InverterHomeCard({generationPower, generationEnergy, ...home}: InverterHomeCardProps) {
  const {device, kind, latestDataTime, chart} = home;
  // A failed request also ends the waiting. The passed values are then dropped, and
  // getDeviceProduction is called with an undefined device.
  const hasLoaded = device !== undefined || home.hasFailed;
  // Both branches give an object with `power` and `energy`, so the values below are drawn the same
  // way before and after loading.
  const {power, energy} = hasLoaded
    ? getDeviceProduction(device, kind)
    : {power: convert(generationPower, VarType.POWER), energy: convert(generationEnergy, VarType.ENERGY)};
  // The date above the chart and the chart itself share this zone, so that they agree on the day:
  // 22:30 in UTC is already the next day at UTC+8.
  const zone = getDeviceTimeZone(device);
  return (
    <View style={styles.card}>
      <View style={styles.state}>
        <DeviceStatusBadge
          {...home}
          icon={parseDeviceStatusIcon(device?.deviceState)}
          color={parseDeviceStatusIconColor(device?.deviceState)}
          text={parseDeviceStatusDesc(device?.deviceState)}
        />
      </View>
      <View style={styles.values}>
        <ProductionValue value={power} title={i18nt('DeviceListItemInverterView_420_1_0')} />
        <ProductionValue value={energy} title={i18nt('chart162')} />
      </View>
      <View style={styles.chartHead}>
        {chart.data?.parameterList.map(({key, title, color = ColorPalette.f92959C}) => (
          <View key={key} style={styles.series}>
            <View style={[styles.dot, {backgroundColor: color}]} />
            <SubText t12 color={ColorPalette.f707487}>
              {title || Constant.NO_DATA_SHOW}
            </SubText>
          </View>
        ))}
        {chart.isLoading && <ActivityIndicator size="small" color={ThemePalette.themeColor} />}
        <SubText t12 color={ColorPalette.f707487} style={styles.date}>
          {latestDataTime && formatInZone(latestDataTime, zone, 'YYYY/MM/DD')}
        </SubText>
      </View>
      {chart.hasFailed ? (
        <View style={styles.chart}>
          <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={chart.reload} />
        </View>
      ) : (
        <ChartWithPopup
          chartData={chart.data?.chart ?? EMPTY_DAY}
          parameterList={chart.data?.parameterList}
          timezone={zone}
          style={styles.chart}
        />
      )}
    </View>
  );
}

/**
 * The error view and the chart use the same `chart` style, so the card keeps its height when one
 * replaces the other. The radius of `dot` is half its side, 4 of 8, which makes it a circle.
 * `date` takes the remaining width and so stays at the right edge, with or without series names.
 */
const styles = StyleSheet.create({
  card: {padding: spacing.s16, borderRadius: radius.card, backgroundColor: ColorPalette.white},
  state: {alignItems: 'flex-start'},
  values: {flexDirection: 'row', columnGap: spacing.s16, marginTop: spacing.s16},
  chartHead: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    minHeight: scaleSize(24),
    marginTop: spacing.s16,
  },
  series: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  dot: {width: scaleSize(8), height: scaleSize(8), borderRadius: scaleSize(4)},
  date: {flexGrow: 1, textAlign: 'right', fontVariant: ['tabular-nums']},
  chart: {height: scaleSize(200), marginTop: spacing.s8},
});
