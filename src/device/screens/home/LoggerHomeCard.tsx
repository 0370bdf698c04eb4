/*
 * Draws the home card of a data logger: a picture, the connection status and the time of the last
 * update. The status comes from the shared home page state, while the time is passed in separately
 * as finished text. There is no chart here, and nothing is requested.
 */
import {StyleSheet, View} from 'react-native';
import {parseDeviceStatus, parseGatewayStatusColor} from '@/domain/devices/deviceStatuses';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {DeviceStatusBadge} from './DeviceStatusBadge';
import type {DeviceHomeData} from './useDeviceHomeData';

/**
 * `lastUpdate` is shown exactly as given, behind its label, so the caller has to format it and
 * choose a text for a missing time.
 */
type LoggerHomeCardProps = DeviceHomeData & {lastUpdate: string};

/** Shows whether a data logger is connected, and when it last sent data. */
export function LoggerHomeCard({lastUpdate, ...home}: LoggerHomeCardProps) {
  const {device} = home;
  // `gatewayTitle` is a translation key and not yet a text, so it goes through i18nt below. The
  // state is undefined until the device has loaded.
  const {gatewayIcon, gatewayTitle} = parseDeviceStatus(device?.deviceState);
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <Icon name="add-datalogger1" size={scaleSize(56)} color={ThemePalette.themeColor} />
      </View>
      <DeviceStatusBadge
        {...home}
        icon={gatewayIcon}
        color={parseGatewayStatusColor(device?.deviceState)}
        text={i18nt(gatewayTitle)}
      />
      <SubText t12 color={ColorPalette.f707487} style={styles.time}>
        {`${withColonAndSpace(i18nt('PlantListCell_331_1_6'))}${lastUpdate}`}
      </SubText>
    </View>
  );
}

/**
 * The radius of `picture` is half its side, 52 of 104, which makes the background a circle.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    rowGap: spacing.s16,
    padding: spacing.s24,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleSize(104),
    height: scaleSize(104),
    borderRadius: scaleSize(52),
    backgroundColor: ColorPalette.backgroundColor,
  },
  time: {textAlign: 'center', fontVariant: ['tabular-nums']},
});
