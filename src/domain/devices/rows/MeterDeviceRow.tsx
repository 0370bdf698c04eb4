/*
 * Adds a line to the common device row, with the configuration status on the left and an optional
 * button on the right.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {DeviceRow, type DeviceRowProps} from './DeviceRow';

type MeterDeviceRowProps = DeviceRowProps & {
  /** True if the meter is configured. */
  config: boolean;
  /**
   * If this is missing or false, only the status is shown.
   */
  isConfigEnable?: boolean;
  didClickMeterButton?: () => void;
};

/** A list row for a meter that shows whether it is configured, with a button for its configuration. */
export const MeterDeviceRow = ({
  config,
  isConfigEnable,
  didClickMeterButton,
  ...row
}: MeterDeviceRowProps) => (
  <DeviceRow {...row}>
    <View style={styles.bar}>
      <SubText
        t13
        color={config ? ColorPalette.normalColor : ColorPalette.textAlertColor}
        style={styles.state}
      >
        {i18nt(config ? 'plant_detail122' : 'plant_detail112')}
      </SubText>
      {isConfigEnable && (
        <SubTouchableOpacity hitSlop={reach} onPress={() => didClickMeterButton?.()} style={styles.button}>
          <HitSlopArea {...reach} />
          <SubText t13 theme numberOfLines={1}>
            {i18nt('plant153')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </View>
  </DeviceRow>
);

const HEIGHT = scaleSize(32);
/**
 * Extends the touch area of the button above and below its visible height. The same values go to
 * `hitSlop` and to `HitSlopArea`, so both cover the same area.
 */
const reach = getVerticalHitSlop(HEIGHT);

/**
 * `bar` uses `box-none` and not `none`, because the button inside it has to stay touchable. Taps
 * on the status text or beside the button go through to the surface that opens the device. The
 * radius of half the height makes the ends of the button semicircles.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    marginTop: spacing.s8,
    pointerEvents: 'box-none',
  },
  state: {flex: 1, pointerEvents: 'none'},
  button: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
    borderRadius: HEIGHT / 2,
    borderWidth: 1,
    borderColor: ThemePalette.themeColor,
  },
});
