/** Joined boxes of which one is chosen. The owner keeps the choice. */
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';
import {reachUpAndDown, TouchMargin} from './TouchMargin';

type SegmentTabBarProps = {
  tabs?: readonly string[];
  selectedIndex?: number;
  onChangeIndex?: (index: number) => void;
  numberOfLines?: number;
  /** Draws a bar under the chosen text. */
  showIndicator?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
  tabBoxStyle?: StyleProp<ViewStyle>;
  selectedTabBoxStyle?: StyleProp<ViewStyle>;
  tabBoxLeftStyle?: StyleProp<ViewStyle>;
  tabBoxRightStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  totalStyle?: StyleProp<ViewStyle>;
};

export function SegmentTabBar({
  tabs = [],
  selectedIndex = 0,
  onChangeIndex,
  numberOfLines = 1,
  showIndicator = false,
  ...look
}: SegmentTabBarProps) {
  return (
    <View style={[styles.bar, look.totalStyle]}>
      <View accessibilityRole="tablist" style={[styles.boxes, look.boxStyle]}>
        {tabs.map((tab, index) => {
          const isSelected = index === selectedIndex;
          return (
            <SubTouchableOpacity
              key={index}
              isSteady
              accessibilityRole="tab"
              aria-selected={isSelected}
              activeOpacity={0.75}
              hitSlop={reach}
              onPress={() => onChangeIndex?.(index)}
              style={[
                styles.tab,
                look.tabBoxStyle,
                index === 0 && [styles.first, look.tabBoxLeftStyle],
                index === tabs.length - 1 && [styles.last, look.tabBoxRightStyle],
                isSelected && [styles.selectedTab, look.selectedTabBoxStyle],
              ]}
            >
              <TouchMargin {...reach} />
              <SubText
                t13
                color={isSelected ? ThemePalette.themeColor : ColorPalette.f686666}
                numberOfLines={numberOfLines}
                style={[styles.text, look.textStyle, isSelected && look.selectedTextStyle]}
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
const tabHeight = scaleSize(32);
const reach = reachUpAndDown(tabHeight);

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
