/*
 * Draws the card of a data logger from `gatewayInfo` and passes each press to a callback, so it
 * holds no state and requests nothing. The rows for status and communication mode are always
 * there, while those for signal and SIM card depend on checks from the gateway module. The end of
 * the card depends on the status: a logger with the normal status shows its connected devices, any
 * other shows buttons. Line, ConnectedDevices and CardButton are small parts used only by this
 * card.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {type GatewayInfo, isSignalVisible, isSimCardStatusVisible} from '@/device/gatewayInfo';
import {parseSimCardStatus} from '@/domain/devices/dataLoggers';
import {parseDeviceStatusDesc, parseGatewayStatusColor} from '@/domain/devices/deviceStatuses';
import {Constant} from '@/foundation/config/constant';
import {DeviceStatus, GatewayCommModeType} from '@/foundation/enums';
import {formatFirstAndCount} from '@/foundation/i18n/formatFirstAndCount';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/separators';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type DataloggerCardProps = {
  /**
   * Some of it may be missing: without a status the card shows a placeholder, and without a
   * `deviceId` it has no delete button.
   */
  gatewayInfo: GatewayInfo;
  /** The ID of the country of the user's organisation. */
  orgRegionId?: number | string | null;
  /**
   * Goes with `orgRegionId` into the check for the SIM card row and affects nothing else on the
   * card.
   */
  isPlantInChina: boolean;
  /**
   * Called by the link below the signal, so it can only happen while the signal is shown.
   */
  onRiskPress: () => void;
  /**
   * Belongs to a button that is there whenever the status is not normal, whatever the
   * communication mode.
   */
  onRefresh: () => void;
  /**
   * Its button is shown only for a logger that communicates by Wi-Fi and does not have the normal
   * status. It is the filled one, next to the outlined refresh button.
   */
  onWifiConfigPress: () => void;
  /** Missing if the user may not delete the data logger. */
  onDeletePress?: () => void;
  /**
   * Called from the row of connected devices, which can be pressed even when no device has been
   * found yet.
   */
  onSubDevicePress: () => void;
};

/**
 * Shows the status and the connection of a data logger that has just been added. If it is offline, the card has
 * buttons for connecting it.
 */
export function DataloggerCard({
  gatewayInfo,
  orgRegionId,
  isPlantInChina,
  onRiskPress,
  onRefresh,
  onWifiConfigPress,
  onDeletePress,
  onSubDevicePress,
}: DataloggerCardProps) {
  const {sn, deviceId, status, commMode, commModeType, signal, simCardStatus} = gatewayInfo;
  // An undefined status is not normal either, so a logger whose status is still unknown gets the
  // buttons and not the connected devices. With the normal status the buttons are gone, including
  // the one for refreshing.
  const isReporting = status === DeviceStatus.NORMAL.key;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <SubText t16 bold style={styles.title}>
          {i18nt('creat_plant71')}
        </SubText>
        {deviceId !== undefined && onDeletePress && (
          <IconButton
            icon="a-cleanup"
            label={i18nt('all14')}
            iconProps={{size: scaleSize(20), color: ColorPalette.f707487}}
            onPress={onDeletePress}
          />
        )}
      </View>
      <HorizontalSeparator />
      <SubText t15 bold selectable style={styles.number}>
        {`SN ${sn}`}
      </SubText>
      <Line title={i18nt('plant_detail133')}>
        {status === undefined ? (
          <SubText t14>{Constant.NO_DATA_SHOW}</SubText>
        ) : (
          <>
            <View style={[styles.dot, {backgroundColor: parseGatewayStatusColor(status)}]} />
            <SubText t14 bold>
              {parseDeviceStatusDesc(status)}
            </SubText>
          </>
        )}
      </Line>
      <Line title={i18nt('device106')}>
        <SubText t14>{commMode}</SubText>
      </Line>
      {isSignalVisible(status, commModeType, signal) && (
        <>
          <Line title={i18nt('com_check6')}>
            <SubText t14>{`${signal}/${i18nt('creat_plant83')}`}</SubText>
          </Line>
          <SubTouchableOpacity accessibilityRole="link" onPress={onRiskPress} style={styles.risk}>
            <SubText t13 theme style={styles.link}>
              {i18nt('creat_plant78')}
            </SubText>
          </SubTouchableOpacity>
        </>
      )}
      {isSimCardStatusVisible(orgRegionId, isPlantInChina, status, commModeType, simCardStatus) && (
        <Line title={i18nt('com_check7')}>
          <SubText t14>{parseSimCardStatus(simCardStatus)}</SubText>
        </Line>
      )}
      {isReporting ? (
        <ConnectedDevices {...gatewayInfo} onPress={onSubDevicePress} />
      ) : (
        <View style={styles.buttons}>
          {commModeType === GatewayCommModeType.WIFI && (
            <CardButton title={i18nt('com_check24')} isFilled onPress={onWifiConfigPress} />
          )}
          <CardButton title={i18nt('creat_plant87')} onPress={onRefresh} />
        </View>
      )}
    </View>
  );
}

/**
 * A label with a colon and its value beside it. The value is passed as children, because the
 * status needs a coloured dot next to its text. If both do not fit in one row, the value wraps
 * below the label.
 */
const Line = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.line}>
    <SubText t14 color={ColorPalette.f707487}>
      {withColon(title)}
    </SubText>
    <View style={styles.value}>{children}</View>
  </View>
);

/**
 * Names one connected device together with the count, or shows another text if there is none. It
 * receives all of `gatewayInfo` but reads only `subDevice` and `updateTime`. The time is inserted
 * as it is, so it must already be formatted.
 */
const ConnectedDevices = ({subDevice, updateTime, onPress}: GatewayInfo & {onPress: () => void}) => (
  <>
    <SubText t14 color={ColorPalette.f707487}>
      {withColon(i18nt('creat_plant75'))}
    </SubText>
    <SubTouchableOpacity onPress={onPress} style={styles.found}>
      <SubText t14 style={styles.foundText}>
        {subDevice
          ? formatFirstAndCount('creat_plant93', subDevice.sn, subDevice.count)
          : i18nt('creat_plant94')}
      </SubText>
      <SubText t14 theme>
        {i18nt('plant_detail374')}
      </SubText>
      <Icon name="arrow-into" size={scaleSize(16)} color={ThemePalette.themeColor} />
    </SubTouchableOpacity>
    <SubText t12 color={ColorPalette.f707487} style={styles.time}>
      {`${i18nt('plant_detail314')} ${updateTime}`}
    </SubText>
  </>
);

/**
 * `isFilled` marks the main button of the row; without it the button is only outlined.
 */
type CardButtonProps = {title: string; isFilled?: boolean; onPress: () => void};

/**
 * Filled buttons have white text on the theme colour, the others have text in the theme colour on
 * the background of the card.
 */
const CardButton = ({title, isFilled = false, onPress}: CardButtonProps) => (
  <SubTouchableOpacity onPress={onPress} style={[styles.button, isFilled && styles.filled]}>
    <SubText t14 color={isFilled ? ColorPalette.white : ThemePalette.themeColor} style={styles.buttonText}>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * `button` has a border in both variants, so a filled and an outlined one have the same size, and
 * half of the minimum height as radius gives it round ends. `risk` and `found` have the height of
 * a touch target, because their text alone would be too low to press easily. `buttons` may wrap,
 * so long translations move to a second row instead of being squeezed. The radius of `dot` is half
 * its side, 5 of 10, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: {
    rowGap: spacing.s12,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  head: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  title: {flex: 1},
  number: {fontVariant: ['tabular-nums']},
  line: {flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s8, rowGap: spacing.s4},
  value: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  dot: {width: scaleSize(10), height: scaleSize(10), borderRadius: scaleSize(5)},
  risk: {minHeight: touchTarget, alignSelf: 'flex-end', justifyContent: 'center'},
  link: {textDecorationLine: 'underline'},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: spacing.s12},
  button: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
    borderRadius: touchTarget / 2,
    borderWidth: 1,
    borderColor: ThemePalette.themeColor,
  },
  filled: {backgroundColor: ThemePalette.themeColor},
  buttonText: {textAlign: 'center'},
  found: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4, minHeight: touchTarget},
  foundText: {flex: 1},
  time: {textAlign: 'right'},
});
