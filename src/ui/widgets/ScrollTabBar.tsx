import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {TapShield} from '@/ui/feedback/TapShield';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from './unthrottledTouchables';

type ScrollTabBarProps = {
  data: readonly string[];
  /** -1 if no tab is selected. */
  activeIndex?: number;
  onChange?: (index: number) => void;
  /** Fills the whole width with tabs of equal width. Otherwise each tab is as wide as its text needs. */
  isFillWidth?: boolean;
  /** The distance between two tabs. Replaces the padding beside their texts. */
  itemHorizontalSpace?: number;
  /** Shows a thin line below the whole bar. */
  showBoxDivider?: boolean;
  /** Shows a pale line under the tabs that are not selected. */
  showDefaultBottomIndicator?: boolean;
  textStyle?: StyleProp<TextStyle>;
  textActiveStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  lastTextStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * A row of tabs with a line under the selected one. It scrolls horizontally if the tabs do not fit. The parent
 * component stores the selected index.
 */
export function ScrollTabBar({
  data,
  activeIndex = -1,
  onChange,
  isFillWidth = true,
  itemHorizontalSpace = 0,
  showBoxDivider = false,
  showDefaultBottomIndicator = false,
  textStyle,
  textActiveStyle,
  indicatorStyle,
  lastTextStyle,
  style,
}: ScrollTabBarProps) {
  const scrollView = useRef<ScrollView>(null);
  const tabLayouts = useRef<Record<number, LayoutRectangle>>({});
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  /** Scrolls the tab to the middle of the bar, as far as possible. */
  const scrollTo = (index: number) => {
    const tab = tabLayouts.current[index];
    if (tab) scrollView.current?.scrollTo({x: Math.max(0, tab.x - (width - tab.width) / 2)});
  };
  const followActiveTab = useEffectEvent(scrollTo);
  useEffect(() => followActiveTab(activeIndex), [activeIndex, width]);

  return (
    <View
      style={[styles.bar, showBoxDivider && styles.divider, style]}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scrollView}
        horizontal
        nestedScrollEnabled
        directionalLockEnabled
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[{columnGap: itemHorizontalSpace}, isFillWidth && styles.filled]}
        accessibilityRole="tablist"
        onContentSizeChange={setContentWidth}
      >
        {data.map((title, index) => {
          const isActive = index === activeIndex;
          return (
            <UnthrottledTouchable
              key={index}
              accessibilityRole="tab"
              aria-selected={isActive}
              onLayout={({nativeEvent}) => (tabLayouts.current[index] = nativeEvent.layout)}
              onPress={() => onChange?.(index)}
              style={[
                styles.tab,
                itemHorizontalSpace === 0 && styles.paddedTab,
                isFillWidth && styles.equalTab,
                index === data.length - 1 && lastTextStyle,
              ]}
            >
              <SubText
                t14
                bold={isActive}
                theme={isActive}
                color={ColorPalette.f707487}
                numberOfLines={1}
                style={[textStyle, isActive && textActiveStyle]}
              >
                {title}
              </SubText>
              <View
                style={[
                  styles.indicator,
                  showDefaultBottomIndicator && styles.faint,
                  isActive && [styles.active, indicatorStyle],
                ]}
              />
            </UnthrottledTouchable>
          );
        })}
      </ScrollView>
      {/* Ignores the second tap of a double tap, which could hit another tab after the bar has scrolled. */}
      {contentWidth > width + 1 && <TapShield key={activeIndex} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {backgroundColor: ColorPalette.white},
  divider: {borderBottomWidth: 0.5, borderBottomColor: '#B3BACD'},
  filled: {minWidth: '100%'},
  tab: {minHeight: touchTarget, justifyContent: 'flex-end', alignItems: 'center'},
  paddedTab: {paddingHorizontal: spacing.s16},
  equalTab: {flexGrow: 1, flexShrink: 0, flexBasis: 0, minWidth: 'auto'},
  indicator: {
    alignSelf: 'stretch',
    height: scaleSize(2),
    marginTop: spacing.s8,
    borderRadius: scaleSize(1),
  },
  faint: {backgroundColor: '#FBFAFC'},
  active: {backgroundColor: ThemePalette.themeColor},
});
