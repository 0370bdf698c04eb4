/*
 * Draws the card that the device rows have in common and leaves room below for content of their
 * own. The card is built in layers: a touchable surface fills it from behind, and the texts, the
 * menu button and the children lie on top. Taps on the texts fall through to the surface, while
 * the menu button takes its own. The styles at the end decide which layer receives a touch, so
 * they belong to the behaviour and not only to the look.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {
  parseDeviceStatusDesc,
  parseDeviceStatusIcon,
  parseDeviceStatusIconColor,
} from '@/domain/devices/deviceStatuses';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import type {RawDeviceState, RawDeviceType} from '@/store/records/deviceRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {MenuButton} from '@/ui/dialogs/MenuButton';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getTouchPadding} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {DeviceAction} from './deviceActions';

/**
 * The rows for inverters and meters extend these props and pass them on. `children` is not
 * included, because those rows supply the content themselves.
 */
export type DeviceRowProps = {
  /** Without a name, the row shows the type of the device. */
  deviceName?: string | null;
  deviceSn?: string;
  /**
   * Also gives the row its title if `deviceName` is missing.
   */
  deviceType?: RawDeviceType;
  deviceStatus?: RawDeviceState;
  /** For lists with devices of several plants. */
  plantName?: string;
  /**
   * Without this handler, the surface stays visible but is disabled.
   */
  onItemClicked?: () => void;
  /** The entries of the menu. Without entries, there is no menu. */
  actions?: readonly DeviceAction[];
  /**
   * Receives the entry from `actions`, not the copy with the translated title. The menu needs both
   * this handler and at least one entry.
   */
  onActionPressed?: (action: DeviceAction) => void;
  /** The search text, which is highlighted in the serial number. */
  keyword?: string;
};

/**
 * A list row for a device, with its name, status and serial number, and a menu. The touchable area that opens the
 * device is behind the content and not around it, so that screen readers find the menu and other buttons.
 */
export function DeviceRow({
  deviceName,
  deviceSn = '',
  deviceType,
  deviceStatus,
  plantName,
  onItemClicked,
  actions = [],
  onActionPressed,
  keyword = '',
  children,
}: DeviceRowProps & {children?: ReactNode}) {
  // An empty name also falls back to the device type, which `??` would not do.
  const name = deviceName || parseDeviceTypeDesc(deviceType);
  const state = parseDeviceStatusDesc(deviceStatus);
  return (
    <View style={styles.card}>
      <SubTouchableOpacity
        accessibilityLabel={[name, deviceSn, state, plantName].filter(Boolean).join(', ')}
        disabled={!onItemClicked}
        onPress={onItemClicked}
        style={styles.surface}
      />
      <View style={styles.top}>
        <View style={styles.texts}>
          <View style={styles.title}>
            <SubText t15 bold numberOfLines={1} style={styles.name}>
              {name}
            </SubText>
            <Icon
              name={parseDeviceStatusIcon(deviceStatus) as IconName | ''}
              size={scaleSize(16)}
              color={parseDeviceStatusIconColor(deviceStatus)}
            />
            <SubText t12 color={ColorPalette.f707487} style={styles.state}>
              {state}
            </SubText>
          </View>
          <HighlightedText
            t12
            text={deviceSn}
            keyword={keyword}
            color={ColorPalette.f707487}
            numberOfLines={2}
            style={styles.number}
          />
          {plantName && (
            <SubText t12 color={ColorPalette.f707487} numberOfLines={1}>
              {plantName}
            </SubText>
          )}
        </View>
        {actions.length > 0 && onActionPressed && (
          <MenuButton
            label={withColonAndSpace(i18nt('plant_detail108')) + [name, deviceSn].filter(Boolean).join(' ')}
            items={actions.map(action => ({...action, title: i18nt(action.title)}))}
            onSelect={(_, index) => onActionPressed(actions[index]!)}
            hitSlop={menuHitSlop}
          >
            <Icon name="more" size={MENU_SIZE} color={ColorPalette.f3E3E3E} />
          </MenuButton>
        )}
      </View>
      {children}
    </View>
  );
}

const MENU_SIZE = scaleSize(20);
/**
 * `MENU_SIZE` has to be declared above this line, because both constants are calculated when the
 * module loads.
 */
const margin = getTouchPadding(MENU_SIZE);
/**
 * The touch area has its own, fixed width on the left, where the gap to the texts is. The other
 * three sides get the padding that is calculated from the icon size.
 */
const menuHitSlop = {top: margin, right: margin, bottom: margin, left: scaleSize(20)};

/**
 * `box-none` lets a view pass touches on to what is behind it while its children stay touchable,
 * and `none` excludes the children too. If `texts` lost its `none`, taps on the name or serial
 * number would no longer reach the surface. Children passed to the row lie above the surface as
 * well, so they need one of these two values.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.s8,
    marginBottom: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    pointerEvents: 'box-none',
  },
  surface: {
    ...StyleSheet.absoluteFill,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  top: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, pointerEvents: 'box-none'},
  texts: {flex: 1, rowGap: spacing.s4, pointerEvents: 'none'},
  title: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  name: {flexShrink: 1, marginRight: spacing.s4},
  state: {flexShrink: 0},
  number: {fontVariant: ['tabular-nums']},
});
