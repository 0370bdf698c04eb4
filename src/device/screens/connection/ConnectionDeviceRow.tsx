/*
 * Builds the row for one connected device and decides which name it shows. A name counts as custom
 * only if it is neither a device type nor a plain number; otherwise the row shows a description of
 * the type. The name check is exported separately, because the list passes just a custom name on
 * to the page that it opens.
 */
import {StyleSheet, View} from 'react-native';
import {
  parseDeviceStatusDesc,
  parseDeviceStatusIcon,
  parseDeviceStatusIconColor,
} from '@/domain/devices/deviceStatuses';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {DeviceType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import type {DeviceCommRecord} from '@/store/records/deviceRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The fields of the record are passed as separate props, and the row collects them again into
 * `device`. With `clickable` set to false, the press is disabled and the arrow is left out.
 */
type ConnectionDeviceRowProps = DeviceCommRecord & {clickable?: boolean; onItemClicked: () => void};

/**
 * The two fields that the name functions need, so that they also accept objects other than a full
 * record.
 */
type NamedDevice = Pick<DeviceCommRecord, 'deviceName' | 'deviceType'>;

/**
 * Returns the name that a user has given to a device, or undefined if there is none. In this case, the service sends
 * the type of the device, or its number, as the name.
 */
export const getCustomDeviceName = ({deviceName}: NamedDevice): string | undefined =>
  !deviceName || deviceName in DeviceType || /^\d+$/.test(deviceName) ? undefined : deviceName;

/**
 * Without a custom name, the sent name is looked up first and the type only if that name is empty.
 * For example, "Roof 2" is returned as it is, "17" is looked up as "17", and an empty name leads
 * to a lookup of `deviceType`.
 */
export const getConnectedDeviceName = (device: NamedDevice): string =>
  getCustomDeviceName(device) ?? parseDeviceTypeDesc(device.deviceName || device.deviceType);

/** A connected device with its name, its status and the time of its latest data. */
export function ConnectionDeviceRow({clickable = true, onItemClicked, ...device}: ConnectionDeviceRowProps) {
  // The serial number can be missing. The row then still shows the "SN: " label, with nothing
  // after it.
  const {sn, deviceState, collectionTime} = device;
  return (
    <SubTouchableOpacity disabled={!clickable} onPress={onItemClicked} style={styles.card}>
      <View style={styles.texts}>
        <SubText t15 bold numberOfLines={2}>
          {getConnectedDeviceName(device)}
        </SubText>
        <SubText t12 color={ColorPalette.f707487} style={styles.number}>{`SN: ${sn ?? ''}`}</SubText>
        <View style={styles.state}>
          <Icon
            name={parseDeviceStatusIcon(deviceState) as IconName | ''}
            size={scaleSize(16)}
            color={parseDeviceStatusIconColor(deviceState)}
          />
          <SubText t12 color={ColorPalette.f3E3E3E}>
            {parseDeviceStatusDesc(deviceState)}
          </SubText>
          <SubText t12 color={ColorPalette.f707487} style={styles.time}>
            {`${i18nt('android_3_87')} ${formatInZone(collectionTime, getPhoneTimeZone(), 'YYYY-MM-DD HH:mm')}`}
          </SubText>
        </View>
      </View>
      {clickable && <Icon name="arrow-into" size={scaleSize(18)} color={ColorPalette.fC9CACA} />}
    </SubTouchableOpacity>
  );
}

/**
 * Read on each render, so a time zone that the user changes on the phone is used the next time the
 * row renders. The time is thus local to the phone, not to the plant.
 */
const getPhoneTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * The state row can wrap: if the status and the time do not fit side by side, the time moves to
 * its own line and, because it grows, stays aligned to the right.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s8,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, rowGap: spacing.s4},
  number: {fontVariant: ['tabular-nums']},
  state: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.s4},
  time: {flexGrow: 1, textAlign: 'right', fontVariant: ['tabular-nums']},
});
