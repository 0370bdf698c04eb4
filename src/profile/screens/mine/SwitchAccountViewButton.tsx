/*
 * Draws an icon and a label as one touch target. It holds no state and switches nothing itself, as
 * that is left to the page it opens. Both parts are white, so it needs a darker background behind
 * it.
 */
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Opens the page on which the user switches between the personal view and the organisation views. */
export const SwitchAccountViewButton = ({navigation}: Pick<ScreenProps, 'navigation'>) => (
  <SubTouchableOpacity
    onPress={() => navigateByMerge(navigation, 'SwitchAccountTypePage')}
    style={styles.button}
  >
    <Icon name="qiehuanjiaose" size={scaleSize(16)} color={ColorPalette.white} />
    <SubText t14 color={ColorPalette.white} style={styles.text}>
      {i18nt('minepage_10')}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * The minimum height keeps the button easy to hit although its icon is small. `flexShrink` lets a
 * long translation wrap instead of running past the edge.
 */
const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', minHeight: touchTarget},
  text: {flexShrink: 1, marginLeft: spacing.s8},
});
