/*
 * Draws the controls that float on a map, while the callbacks passed in decide what a press does.
 * The single button and the zoom pair share one diameter, from which their width, corner radius
 * and extra touch area follow, so they match in any screen scale. They differ in the touchable
 * they use: the single one can be disabled, the zoom ones react to each of several quick presses.
 */
import {StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {getHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

/**
 * While `isBusy` is set, `MapButton` takes no presses and its icon fades to 40% opacity, but the
 * white circle stays opaque so that the map doesn't shine through.
 */
type MapButtonProps = {icon: IconName; label: string; isBusy?: boolean; onPress: () => void};

/** A round button on top of a map. */
export const MapButton = ({icon, label, isBusy = false, onPress}: MapButtonProps) => (
  <SubTouchableOpacity
    accessibilityLabel={label}
    disabled={isBusy}
    hitSlop={hitSlop}
    onPress={onPress}
    style={[styles.floating, styles.circle]}
  >
    <HitSlopArea {...hitSlop} />
    <Icon name={icon} size={scaleSize(20)} style={isBusy && styles.busy} />
  </SubTouchableOpacity>
);

/** The buttons that zoom the map. They accept quick presses, because users press them several times in a row. */
export const ZoomButtons = ({onZoomIn, onZoomOut}: {onZoomIn: () => void; onZoomOut: () => void}) => (
  <View style={[styles.floating, styles.pair]}>
    <ZoomButton icon="map-magnify" label={getAccessibilityLabel('zoomIn')} onPress={onZoomIn} />
    <HorizontalSeparator />
    <ZoomButton icon="map-reduce" label={getAccessibilityLabel('zoomOut')} onPress={onZoomOut} />
  </View>
);

/**
 * The touch area grows only to the left and right. The two halves are stacked, so extra space
 * above or below would reach into the other half and zoom the wrong way.
 */
const ZoomButton = ({icon, label, onPress}: MapButtonProps) => (
  <UnthrottledTouchable
    accessibilityRole="button"
    accessibilityLabel={label}
    activeOpacity={0.75}
    hitSlop={horizontalHitSlop}
    onPress={onPress}
    style={styles.half}
  >
    <HitSlopArea {...horizontalHitSlop} />
    <Icon name={icon} size={24} />
  </UnthrottledTouchable>
);

/**
 * The components above may use these constants because they read them only when rendering, after
 * the module has loaded. Among themselves the order matters: the diameter comes before the values
 * derived from it.
 */
const DIAMETER = scaleSize(40);
const hitSlop = getHitSlop(DIAMETER);
const horizontalHitSlop = {left: hitSlop.left, right: hitSlop.right};

/**
 * Half the diameter as radius turns the square button into a circle, for example 20 for 40, and
 * gives the taller zoom pair rounded ends. The automatic top margin pushes the pair to the bottom
 * of a column.
 */
const styles = StyleSheet.create({
  floating: {
    width: DIAMETER,
    backgroundColor: ColorPalette.white,
    borderRadius: DIAMETER / 2,
    boxShadow: '0px 1px 4px rgba(25, 28, 39, 0.24)',
  },
  circle: {height: DIAMETER, alignItems: 'center', justifyContent: 'center'},
  busy: {opacity: 0.4},
  pair: {marginTop: 'auto'},
  half: {height: touchTarget, alignItems: 'center', justifyContent: 'center'},
});
