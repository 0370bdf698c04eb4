/*
 * Chooses between three views of the same place: a retry button, a spinner and the status. A
 * failure has priority over the device, and a missing device without a failure counts as loading.
 * The caller works out the icon, colour and text, which are used only for the status.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {DeviceHomeData} from './useDeviceHomeData';

type DeviceStatusBadgeProps = Pick<DeviceHomeData, 'device' | 'hasFailed' | 'reload'> & {
  icon: string;
  /**
   * Has to be a hex colour with six digits, because two digits for the opacity are appended for
   * the background. For example, "#00AA00" becomes "#00AA0026", and 26 in hex is 38 of 255, or
   * about 15%.
   */
  color: string;
  text: string;
};

/** Shows the status of a device, a spinner while it is loading, or a retry button after a failure. */
export function DeviceStatusBadge({device, hasFailed, reload, icon, color, text}: DeviceStatusBadgeProps) {
  // Comes before the check for a device. After a failure there may be no device, and the spinner
  // would then hide the retry button.
  if (hasFailed) {
    return (
      <SubTouchableOpacity hitSlop={reach} onPress={reload} style={[styles.pill, styles.failure]}>
        <HitSlopArea {...reach} />
        <Icon name="refresh" size={scaleSize(18)} color={ThemePalette.themeColor} />
        <SubText t13 color={ColorPalette.f3E3E3E} style={styles.text}>
          {i18nt('HRefreshListView_88_1_1')}
        </SubText>
      </SubTouchableOpacity>
    );
  }
  if (!device) return <ActivityIndicator color={ThemePalette.themeColor} style={styles.place} />;
  // The icon has the full colour, while the background is a faint tint of it.
  return (
    <View style={[styles.pill, {backgroundColor: `${color}26`}]}>
      <Icon name={icon as IconName | ''} size={scaleSize(18)} color={color} />
      <SubText t14 bold color={ColorPalette.f3E3E3E} style={styles.text}>
        {text}
      </SubText>
    </View>
  );
}

/**
 * A minimum, not a fixed height: a long text can wrap and make the badge taller. Half of it is the
 * corner radius, so a badge with one line has round ends.
 */
const HEIGHT = scaleSize(32);
/**
 * The extra touch area is worked out from the minimum height. It has to stay below `HEIGHT`, which
 * is read as soon as the module loads.
 */
const reach = getVerticalHitSlop(HEIGHT);

const styles = StyleSheet.create({
  // As high as the status, so that the layout does not shift when the device is loaded.
  place: {minHeight: HEIGHT},
  pill: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    maxWidth: '100%',
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s4,
    borderRadius: HEIGHT / 2,
  },
  failure: {backgroundColor: ColorPalette.backgroundColor},
  text: {flexShrink: 1},
});
