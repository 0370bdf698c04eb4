/*
 * Draws a row of three buttons and tells the caller where a panel can open beneath it. A press
 * measures the row within the app and passes the y position of its lower edge to the callback of
 * that button. No state is kept here: titles, count and highlights arrive as props, so the caller
 * decides which panel is open.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {measureInApp} from '@/ui/measureInApp';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** `bottom` is the y position of the lower edge of the bar, where the panel opens. */
type OpenPanel = (bottom: number) => void;

type FilterBarProps = {
  statusTitle: string;
  /** Shown after the title, and never truncated. */
  statusCount?: number | null;
  paramsTitle: string;
  /**
   * A highlight changes the colour of a button. For the status and the columns it also swaps the
   * `unfold` icon for `fold`, while the filter button keeps its icon.
   */
  statusHighlight: boolean;
  paramsHighlight: boolean;
  filterHighlight: boolean;
  onStatusButtonPress?: OpenPanel;
  onParamsSelectedButtonPress?: OpenPanel;
  onFilterButtonPress?: OpenPanel;
};

/** Three buttons above the plant list, which open the panels for the status, the columns and the filter. */
export function FilterBar({
  statusTitle,
  statusCount,
  paramsTitle,
  statusHighlight,
  paramsHighlight,
  filterHighlight,
  onStatusButtonPress,
  onParamsSelectedButtonPress,
  onFilterButtonPress,
}: FilterBarProps) {
  // Needs `collapsable={false}` on the view. Otherwise Android may flatten the view away, and
  // there would be nothing to measure.
  const bar = useRef<View>(null);
  // Measures at each press instead of storing the position, so a changed layout is taken into
  // account. A bar with top 100 and height 48 opens its panel at 148.
  const openPanelBelowBar = async (onPress?: OpenPanel) => {
    const {top, height} = await measureInApp(bar.current);
    onPress?.(top + height);
  };

  return (
    <View ref={bar} collapsable={false} style={styles.bar}>
      <BarButton
        title={statusTitle}
        suffix={statusCount == null ? '' : `(${statusCount})`}
        icon={statusHighlight ? 'fold' : 'unfold'}
        isHighlighted={statusHighlight}
        onPress={() => void openPanelBelowBar(onStatusButtonPress)}
      />
      <BarButton
        title={paramsTitle}
        icon={paramsHighlight ? 'fold' : 'unfold'}
        isHighlighted={paramsHighlight}
        isWide
        onPress={() => void openPanelBelowBar(onParamsSelectedButtonPress)}
      />
      <BarButton
        title={i18nt('FilterBar_325_1_0')}
        icon="shaixuan"
        isHighlighted={filterHighlight}
        onPress={() => void openPanelBelowBar(onFilterButtonPress)}
      />
    </View>
  );
}

type BarButtonProps = {
  title: string;
  suffix?: string;
  icon: IconName;
  isHighlighted: boolean;
  /** Fills the remaining width, because its title is longer than the others. */
  isWide?: boolean;
  onPress: () => void;
};

/**
 * Title and suffix are separate texts, so a long title is cut while the count stays readable. The
 * label for screen readers joins them, as in "Normal(12)". A count of 0 is shown as "(0)", because
 * only null and undefined give an empty suffix.
 */
function BarButton({title, suffix = '', icon, isHighlighted, isWide, onPress}: BarButtonProps) {
  const color = isHighlighted ? ThemePalette.themeColor : ColorPalette.f707487;
  return (
    <SubTouchableOpacity
      accessibilityLabel={title + suffix}
      onPress={onPress}
      style={[styles.button, isWide ? styles.wide : styles.narrow]}
    >
      <SubText t13 numberOfLines={1} color={color} style={styles.title}>
        {title}
      </SubText>
      {suffix !== '' && (
        <SubText t13 color={color}>
          {suffix}
        </SubText>
      )}
      <Icon name={icon} size={scaleSize(14)} color={color} style={styles.icon} />
    </SubTouchableOpacity>
  );
}

/**
 * The limit of 40% keeps a long status title from crowding out the wide button, which takes the
 * width that is left.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    columnGap: spacing.s12,
    minHeight: scaleSize(48),
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
  },
  wide: {flex: 1, justifyContent: 'center'},
  narrow: {maxWidth: '40%'},
  title: {flexShrink: 1},
  icon: {marginLeft: spacing.s4},
});
