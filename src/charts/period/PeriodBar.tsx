/*
 * Draws the controls with which a user moves a chart through time, while `usePeriodBar` decides
 * what they show and do. The hook returns the tabs, the label of the date and the handlers. A
 * handler that is undefined means that the action is impossible now, and its control is disabled.
 * The look comes from `barStyles`, which is merged over the layout shared by both variants.
 */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText, type SubTextProps} from '@/ui/text/SubText';
import {HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';
import {usePeriodBar, type PeriodBarProps} from './usePeriodBar';

/**
 * What differs between the variants. `tabs` accepts an array as well, because `PeriodPicker` adds
 * a margin that is computed in each render.
 */
export type PeriodBarStyles = {
  tabs: StyleProp<ViewStyle>;
  selectedTab: ViewStyle;
  /**
   * Props instead of a style, so that a variant can use the shorthands of `SubText`, such as `t13`
   * or `bold`.
   */
  text: SubTextProps;
  selectedText: SubTextProps;
  dateRow: ViewStyle;
  /** The style of the children, which are shown next to the date. */
  childrenContainer?: ViewStyle;
};

/**
 * Tabs for the period of a chart, and its date between two arrows. `ChartDateBar` and `PeriodPicker` use it with
 * different styles.
 */
export function PeriodBar({barStyles, ...props}: PeriodBarProps & {barStyles: PeriodBarStyles}) {
  // `tabs` can be empty; the tab bar is then left out and just the row with the date remains.
  const {tabs, label, showPrevious, showNext, openDatePicker} = usePeriodBar(props);
  return (
    <View style={props.style}>
      {tabs.length > 0 && (
        <View accessibilityRole="tablist" style={[styles.row, barStyles.tabs]}>
          {tabs.map(({period, title, isSelected, onPress}) => (
            <SubTouchableOpacity
              key={period}
              acceptsRapidPresses
              accessibilityRole="tab"
              aria-selected={isSelected}
              hitSlop={tabHitSlop}
              onPress={onPress}
              style={[styles.tab, isSelected && barStyles.selectedTab]}
            >
              <HitSlopArea {...tabHitSlop} />
              <SubText numberOfLines={1} {...(isSelected ? barStyles.selectedText : barStyles.text)}>
                {title}
              </SubText>
            </SubTouchableOpacity>
          ))}
        </View>
      )}
      <View style={[styles.row, barStyles.dateRow]}>
        <View style={styles.date}>
          <Arrow label={getAccessibilityLabel('previous')} onPress={showPrevious} />
          <SubTouchableOpacity disabled={!openDatePicker} onPress={openDatePicker} style={styles.label}>
            <SubText t14 numberOfLines={1}>
              {label}
            </SubText>
          </SubTouchableOpacity>
          <Arrow label={getAccessibilityLabel('next')} onPress={showNext} style={styles.forward} />
        </View>
        {props.children && (
          <View style={[styles.childrenContainer, barStyles.childrenContainer]}>{props.children}</View>
        )}
      </View>
    </View>
  );
}

/**
 * `onPress` has to be passed even if it is undefined, since that is what disables the arrow and
 * makes it half transparent.
 */
type ArrowProps = {label: string; onPress: (() => void) | undefined; style?: ViewStyle};

/**
 * Both arrows use the "back" icon. The one for the next date turns it by 180 degrees through
 * `style`, which applies to the icon and not to the touch area.
 */
const Arrow = ({label, onPress, style}: ArrowProps) => (
  <UnthrottledTouchable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.arrow, !onPress && styles.disabled]}
  >
    <Icon name="back" size={scaleSize(20)} style={style} />
  </UnthrottledTouchable>
);

/**
 * The tabs are not high enough for a finger. Extend their touch area mostly upwards, because the arrows are just below
 * them.
 */
const tabHitSlop = {top: touchTarget - scaleSize(28) - scaleSize(6), bottom: scaleSize(6)};

/**
 * A tab fills the height of its bar. In `ChartDateBar` that is 32 less a padding of 2 on both
 * sides, so 28 scaled points, and together with `tabHitSlop` exactly `touchTarget`. Changing the
 * height of that bar means changing the hit slop too. `date` and `childrenContainer` both have
 * `flex: 1` and share the row, but the date keeps its minimum width.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  tab: {flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2},
  date: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Enough for a full date between the arrows.
    minWidth: 2 * touchTarget + scaleSize(84),
  },
  childrenContainer: {flex: 1, alignItems: 'center'},
  arrow: {width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center'},
  forward: {transform: [{rotate: '180deg'}]},
  disabled: {opacity: 0.5},
  label: {flexShrink: 1, height: touchTarget, justifyContent: 'center'},
});
