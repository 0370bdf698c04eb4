/** An alert in a list: how severe it is, whether it goes on and since when, and where it is if the list spans more. */
import {StyleSheet, View} from 'react-native';
import {TextWithMatch} from '@/common/screens/search/TextWithMatch';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceKinds';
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
import {parseAlertLevel, parseAlertStatus} from './alertKinds';
import type {AlertRecord} from './alertService';
import {alertTimeText} from './alertTime';

type AlertRowProps = {
  alert: AlertRecord;
  /** Of the organisation or the device, for an alert that names no time zone of its own. */
  zone?: string | null;
  /** For lists of more than one device. */
  isPlaceShown?: boolean;
  /** Names the level beside its sign. */
  isLevelNamed?: boolean;
  /** What was searched for, to be marked in the name. */
  keyword?: string;
  onPress: () => void;
};

export function AlertRow({
  alert,
  zone,
  isPlaceShown = false,
  isLevelNamed = false,
  keyword = '',
  onPress,
}: AlertRowProps) {
  const level = parseAlertLevel(alert.level);
  const status = parseAlertStatus(alert.status);
  return (
    <SubTouchableOpacity activeOpacity={0.75} onPress={onPress} style={styles.card}>
      <View style={styles.top}>
        {!isLevelNamed && (
          // Also where the level is unknown, so that all names begin at the same place.
          <View style={styles.sign}>
            <Icon name={level.icon as IconName} size={ICON} color={level.color} label={i18nt(level.title)} />
          </View>
        )}
        <View style={styles.heading}>
          <TextWithMatch
            t15
            bold
            numberOfLines={2}
            text={alert.alertName || Constant.NO_DATA_SHOW}
            keyword={keyword}
            style={styles.name}
          />
          {isLevelNamed && level !== AlarmLevelType.ALL && (
            // The colours of the levels are too pale for letters.
            <Tag
              title={i18nt(level.title)}
              color={ColorPalette.f515561}
              backgroundColor={level.backgroundColor}
            />
          )}
        </View>
        <Tag title={i18nt(status.title)} color={status.color} backgroundColor={status.bgColor} />
      </View>
      {isPlaceShown ? (
        <>
          <HorizontalSeparator style={styles.line} />
          <Line>{deviceText(alert)}</Line>
          <Line>{normalizePlantName(alert.stationName) || Constant.NO_DATA_SHOW}</Line>
          <Line>{alertTimeText(alert, zone)}</Line>
        </>
      ) : (
        <View style={styles.belowName}>
          <Line>{alertTimeText(alert, zone)}</Line>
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

const deviceText = ({deviceSn, deviceType}: AlertRecord) =>
  deviceSn ? `${deviceSn}  (${parseDeviceTypeDesc(deviceType)})` : parseDeviceTypeDesc(deviceType);

const ICON = scaleSize(16);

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
  // As high as the first line of the name.
  sign: {width: ICON, height: scaleSize(21), justifyContent: 'center'},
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
  belowName: {marginLeft: ICON + spacing.s8},
});
