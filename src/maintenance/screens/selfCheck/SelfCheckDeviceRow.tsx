/*
 * Draws the card of one selected device, with its status, type, serial number and station on the
 * left and the state of the support check on the right. An answer in `canCheck` takes precedence
 * there, and without one `isLoading` decides between a spinner and nothing. The row keeps no state
 * of its own.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {
  parseDeviceStatusDesc,
  parseDeviceStatusIcon,
  parseDeviceStatusIconColor,
} from '@/domain/devices/deviceStatuses';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SwipeToRemoveRow} from '@/ui/widgets/SwipeToRemoveRow';

type SelfCheckDeviceRowProps = {
  device: ListedDevice;
  /** Undefined until the service has responded. */
  canCheck: boolean | undefined;
  /** Shows a spinner while `canCheck` is undefined. */
  isLoading: boolean;
  /**
   * The row does not hide itself. It disappears when the parent renders its list without the
   * device.
   */
  onRemove: () => void;
};

/**
 * A device that the user has selected for the self-check, with a badge that says whether it can start now. A swipe
 * reveals the button that removes the device.
 */
export function SelfCheckDeviceRow({device, canCheck, isLoading, onRemove}: SelfCheckDeviceRowProps) {
  // `deviceSn` gets a default because it also serves as the name of the swipe row. `stationName`
  // has none, and its line is left out if it is undefined.
  const {deviceSn = '', stationName, state} = device;
  // `canCheck` has three states, so it is compared with undefined: false is an answer and must
  // show the `unable` badge. A plain truth test would treat it like a missing answer. Undefined
  // together with `isLoading` false, as after a failed request, leaves the place empty.
  return (
    <View style={styles.card}>
      <SwipeToRemoveRow name={deviceSn} onRemove={onRemove}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <View style={styles.title}>
              <Icon
                name={parseDeviceStatusIcon(state) as IconName | ''}
                label={parseDeviceStatusDesc(state)}
                size={scaleSize(16)}
                color={parseDeviceStatusIconColor(state)}
              />
              <SubText t15 bold numberOfLines={1} style={styles.name}>
                {parseDeviceTypeDesc(device.kind)}
              </SubText>
            </View>
            <SubText t12 color={ColorPalette.f808289} style={styles.fact}>
              {deviceSn}
            </SubText>
            {stationName && (
              <SubText t12 color={ColorPalette.f808289} numberOfLines={1} style={styles.fact}>
                {stationName}
              </SubText>
            )}
          </View>
          {canCheck !== undefined ? (
            <SupportBadge {...badges[canCheck ? 'able' : 'unable']} />
          ) : (
            isLoading && <ActivityIndicator color={ThemePalette.refreshTintColor} />
          )}
        </View>
      </SwipeToRemoveRow>
    </View>
  );
}

/**
 * Read when a row renders, which is after the module has loaded, so it can stand below the
 * component. `as const` keeps each title a literal text key instead of a plain string.
 */
const badges = {
  able: {title: 'italy_check_support_true', color: ColorPalette.f43CF7C, ground: ColorPalette.checkGreen20},
  unable: {title: 'all_not_support', color: ColorPalette.fD43030, ground: ColorPalette.checkRed20},
} as const;

/**
 * A union of the entries in `badges`, so `SupportBadge` accepts a new entry without a change to
 * its type.
 */
type Badge = (typeof badges)[keyof typeof badges];

const SupportBadge = ({title, color, ground}: Badge) => (
  <SubText t12 color={color} style={[styles.badge, {backgroundColor: ground}]}>
    {i18nt(title)}
  </SubText>
);

/**
 * `overflow` clips the swiped content to the round corners of the card. The margin of `fact`
 * covers the status icon and the gap beside it, so these lines start below the device type.
 * `maxWidth` in `badge` keeps a long translation from squeezing the texts on the left.
 */
const styles = StyleSheet.create({
  card: {borderRadius: radius.card, overflow: 'hidden'},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    padding: spacing.s12,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, rowGap: spacing.s4},
  title: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  name: {flexShrink: 1},
  fact: {marginLeft: scaleSize(24)},
  badge: {
    maxWidth: '45%',
    paddingHorizontal: spacing.s8,
    paddingVertical: spacing.s4,
    borderRadius: radius.small,
    textAlign: 'center',
  },
});
