/*
 * Draws one touchable box per entry of `tabs` and marks the one at `selectedIndex`. A press only
 * reports its index through `onChangeIndex`, and the look changes when the parent passes the new
 * index back. The styles of each box are layered from general to specific: common, first or last,
 * then selected, with the caller's style after the built-in one at each step.
 */
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from './HitSlopArea';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type SegmentTabBarProps = {
  tabs?: readonly string[];
  /**
   * An index outside `tabs`, such as -1, leaves all tabs unselected.
   */
  selectedIndex?: number;
  /**
   * Also called for a press on the tab that is already selected.
   */
  onChangeIndex?: (index: number) => void;
  numberOfLines?: number;
  /** Shows a line under the text of the selected tab. */
  showIndicator?: boolean;
  /**
   * Applies to the row that holds the tabs. `totalStyle` applies to the padded white area around
   * that row.
   */
  boxStyle?: StyleProp<ViewStyle>;
  tabBoxStyle?: StyleProp<ViewStyle>;
  selectedTabBoxStyle?: StyleProp<ViewStyle>;
  /**
   * For the first tab, as `tabBoxRightStyle` is for the last. A single tab is both and gets both
   * styles, so all four of its corners are rounded.
   */
  tabBoxLeftStyle?: StyleProp<ViewStyle>;
  tabBoxRightStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  totalStyle?: StyleProp<ViewStyle>;
};

/** Tabs as a row of joined boxes. The parent component stores the selected index. */
export function SegmentTabBar({
  tabs = [],
  selectedIndex = 0,
  onChangeIndex,
  numberOfLines = 1,
  showIndicator = false,
  ...styleProps
}: SegmentTabBarProps) {
  // The props not named in the signature are all styles and arrive together in `styleProps`. A new
  // prop that is not a style should be named there.
  return (
    <View style={[styles.bar, styleProps.totalStyle]}>
      <View accessibilityRole="tablist" style={[styles.boxes, styleProps.boxStyle]}>
        {tabs.map((tab, index) => {
          // Also decides the colour of the indicator. With `showIndicator`, unselected tabs
          // contain the same line without a colour, so their texts stay level with the selected
          // one.
          const isSelected = index === selectedIndex;
          return (
            <SubTouchableOpacity
              key={index}
              acceptsRapidPresses
              accessibilityRole="tab"
              aria-selected={isSelected}
              activeOpacity={0.75}
              hitSlop={tabHitSlop}
              onPress={() => onChangeIndex?.(index)}
              style={[
                styles.tab,
                styleProps.tabBoxStyle,
                index === 0 && [styles.first, styleProps.tabBoxLeftStyle],
                index === tabs.length - 1 && [styles.last, styleProps.tabBoxRightStyle],
                isSelected && [styles.selectedTab, styleProps.selectedTabBoxStyle],
              ]}
            >
              <HitSlopArea {...tabHitSlop} />
              <SubText
                t13
                color={isSelected ? ThemePalette.themeColor : ColorPalette.f686666}
                numberOfLines={numberOfLines}
                style={[styles.text, styleProps.textStyle, isSelected && styleProps.selectedTextStyle]}
              >
                {tab}
              </SubText>
              {showIndicator && <View style={[styles.indicator, isSelected && styles.selectedIndicator]} />}
            </SubTouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

const corner = scaleSize(4);
/**
 * The minimum height of a tab, and the height for which the extra touch area is worked out. Both
 * use this constant, so a change to it keeps them in step. Text with several lines can make a tab
 * higher.
 */
const tabHeight = scaleSize(32);
const tabHitSlop = getVerticalHitSlop(tabHeight);

/**
 * Neighbouring tabs each draw half of the line between them, 0.5 + 0.5 = 1, while `first` and
 * `last` widen the outer edges to 1. `selectedTab` draws full side borders, so that its coloured
 * frame is equally thick all round. It comes after the others in the style list, otherwise their
 * borders could override it.
 */
const styles = StyleSheet.create({
  bar: {paddingHorizontal: scaleSize(16), backgroundColor: ColorPalette.white},
  boxes: {flexDirection: 'row'},
  tab: {
    flex: 1,
    minHeight: tabHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaleSize(4),
    paddingVertical: scaleSize(4),
    backgroundColor: ColorPalette.white,
    borderColor: ColorPalette.borderColor,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderLeftWidth: 0.5,
    borderRightWidth: 0.5,
  },
  first: {borderTopLeftRadius: corner, borderBottomLeftRadius: corner, borderLeftWidth: 1},
  last: {borderTopRightRadius: corner, borderBottomRightRadius: corner, borderRightWidth: 1},
  selectedTab: {
    backgroundColor: ThemePalette.themeColor5,
    borderColor: ThemePalette.themeColor,
    borderLeftWidth: 1,
    borderRightWidth: 1,
  },
  text: {textAlign: 'center'},
  indicator: {width: scaleSize(32), height: scaleSize(2), marginTop: scaleSize(4)},
  selectedIndicator: {backgroundColor: ThemePalette.themeColor},
});
