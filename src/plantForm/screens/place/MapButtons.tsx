/** The buttons that float on a map. */
import {StyleSheet, View} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {reachAround, TouchMargin} from '@/ui/widgets/TouchMargin';

type MapButtonProps = {icon: IconName; label: string; isBusy?: boolean; onPress: () => void};

export const MapButton = ({icon, label, isBusy = false, onPress}: MapButtonProps) => (
  <SubTouchableOpacity
    accessibilityLabel={label}
    disabled={isBusy}
    hitSlop={margin}
    onPress={onPress}
    style={[styles.floating, styles.circle]}
  >
    <TouchMargin {...margin} />
    <Icon name={icon} size={scaleSize(20)} style={isBusy && styles.busy} />
  </SubTouchableOpacity>
);

/** People press them several times in a row. */
export const ZoomButtons = ({onZoomIn, onZoomOut}: {onZoomIn: () => void; onZoomOut: () => void}) => (
  <View style={[styles.floating, styles.pair]}>
    <IconButton icon="map-magnify" label={spoken('zoomIn')} containerStyle={styles.half} onPress={onZoomIn} />
    <HorizontalSeparator />
    <IconButton
      icon="map-reduce"
      label={spoken('zoomOut')}
      containerStyle={styles.half}
      onPress={onZoomOut}
    />
  </View>
);

const DIAMETER = scaleSize(40);
const margin = reachAround(DIAMETER);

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
  half: {height: touchTarget},
});
