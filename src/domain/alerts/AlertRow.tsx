import {StyleSheet, View} from 'react-native';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {Constant} from '@/foundation/config/constant';
import {AlarmLevelType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {parseAlertLevel, parseAlertStatus} from './alertLevelsAndStatuses';
import type {AlertRecord} from './alertService';
import {formatAlertTime} from './formatAlertTime';

type AlertRowProps = {
  alert: AlertRecord;
  /** The time zone of the organisation or device, for alerts without a time zone. */
  zone?: string | null;
  /** Shows the device and the plant. For lists with alerts of several devices. */
  showsDeviceAndPlant?: boolean;
  /** Shows the severity as a text after the name instead of an icon before it. */
  showsLevelText?: boolean;
  /** The search text, which is highlighted in the alert's name. */
  keyword?: string;
  onPress: () => void;
};

/** A list row for an alert, with its severity, status and time and, if wanted, its device and plant. */
export function AlertRow({
  alert,
  zone,
  showsDeviceAndPlant = false,
  showsLevelText = false,
  keyword = '',
  onPress,
}: AlertRowProps) {
  const level = parseAlertLevel(alert.level);
  const status = parseAlertStatus(alert.status);
  return (
    <SubTouchableOpacity activeOpacity={0.75} onPress={onPress} style={styles.card}>
      <View style={styles.top}>
        {!showsLevelText && (
          // Has a fixed width, so that the names stay aligned if an alert has no icon.
          <View style={styles.icon}>
            <Icon
              name={level.icon as IconName}
              size={ICON_SIZE}
              color={level.color}
              label={i18nt(level.title)}
            />
          </View>
        )}
        <View style={styles.heading}>
          <HighlightedText
            t15
            bold
            numberOfLines={2}
            text={alert.alertName || Constant.NO_DATA_SHOW}
            keyword={keyword}
            style={styles.name}
          />
          {showsLevelText && level !== AlarmLevelType.ALL && (
            // The colours of the severities are too light for text.
            <Tag
              title={i18nt(level.title)}
              color={ColorPalette.f515561}
              backgroundColor={level.backgroundColor}
            />
          )}
        </View>
        <Tag title={i18nt(status.title)} color={status.color} backgroundColor={status.bgColor} />
      </View>
      {showsDeviceAndPlant ? (
        <>
          <HorizontalSeparator style={styles.line} />
          <Line>{formatDevice(alert)}</Line>
          <Line>{normalizePlantName(alert.stationName) || Constant.NO_DATA_SHOW}</Line>
          <Line>{formatAlertTime(alert, zone)}</Line>
        </>
      ) : (
        <View style={styles.belowName}>
          <Line>{formatAlertTime(alert, zone)}</Line>
        </View>
      )}
    </SubTouchableOpacity>
  );
}

const Tag = ({title, color, backgroundColor}: {title: string; color: string; backgroundColor?: string}) => (
  <View style={[styles.tag, {backgroundColor}]}>
    <SubText t11 color={color} numberOfLines={1}>
      {title}
    </SubText>
  </View>
);

const Line = ({children}: {children: string}) => (
  <SubText t12 color={ColorPalette.f707487} numberOfLines={1}>
    {children}
  </SubText>
);

const formatDevice = ({deviceSn, deviceType}: AlertRecord) =>
  deviceSn ? `${deviceSn}  (${parseDeviceTypeDesc(deviceType)})` : parseDeviceTypeDesc(deviceType);

const ICON_SIZE = scaleSize(16);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.s8,
    marginBottom: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    rowGap: spacing.s4,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  top: {flexDirection: 'row', alignItems: 'flex-start', columnGap: spacing.s8},
  // As high as one line of the name, so that the icon is beside the first line.
  icon: {width: ICON_SIZE, height: scaleSize(21), justifyContent: 'center'},
  heading: {flex: 1, flexDirection: 'row', alignItems: 'flex-start', columnGap: spacing.s8},
  name: {flexShrink: 1},
  tag: {
    flexShrink: 0,
    maxWidth: '45%',
    paddingHorizontal: spacing.s8,
    paddingVertical: scaleSize(2),
    borderRadius: radius.small,
  },
  line: {marginVertical: spacing.s4},
  belowName: {marginLeft: ICON_SIZE + spacing.s8},
});
