/** A row of texts of which the chosen one is underlined. What does not fit is scrolled to. The owner keeps the choice. */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {TapShield} from '@/ui/feedback/TapShield';
import {SubText} from '@/ui/text/SubText';
import {QuickTouchable} from './quickTouch';

type ScrollTabBarProps = {
  data: readonly string[];
  /** -1 for none. */
  activeIndex?: number;
  onChange?: (index: number) => void;
  /** Gives each tab an equal part of the width instead of the room that its text needs. */
  isFillWidth?: boolean;
  /** The distance between two tabs, in place of the room beside their texts. */
  itemHorizontalSpace?: number;
  /** Draws a fine line along the bottom. */
  showBoxDivider?: boolean;
  /** Underlines the other tabs too, faintly. */
  showDefaultBottomIndicator?: boolean;
  textStyle?: StyleProp<TextStyle>;
  textActiveStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  lastTextStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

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
  const strip = useRef<ScrollView>(null);
  const places = useRef<Record<number, LayoutRectangle>>({});
  const [width, setWidth] = useState(0);
  const [stripWidth, setStripWidth] = useState(0);

  /** Into the middle, as far as the strip reaches. */
  const scrollTo = (index: number) => {
    const place = places.current[index];
    if (place) strip.current?.scrollTo({x: Math.max(0, place.x - (width - place.width) / 2)});
  };
  const follow = useEffectEvent(scrollTo);
  useEffect(() => follow(activeIndex), [activeIndex, width]);

  return (
    <View
      style={[styles.bar, showBoxDivider && styles.divider, style]}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={strip}
        horizontal
        nestedScrollEnabled
        directionalLockEnabled
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[{columnGap: itemHorizontalSpace}, isFillWidth && styles.filled]}
        accessibilityRole="tablist"
        onContentSizeChange={setStripWidth}
      >
        {data.map((title, index) => {
          const isActive = index === activeIndex;
          return (
            <QuickTouchable
              key={index}
              accessibilityRole="tab"
              aria-selected={isActive}
              onLayout={({nativeEvent}) => (places.current[index] = nativeEvent.layout)}
              onPress={() => onChange?.(index)}
              style={[
                styles.tab,
                itemHorizontalSpace === 0 && styles.apart,
                isFillWidth && styles.share,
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
            </QuickTouchable>
          );
        })}
      </ScrollView>
      {/* The next tab moves to where the finger has chosen one. */}
      {stripWidth > width + 1 && <TapShield key={activeIndex} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {backgroundColor: ColorPalette.white},
  divider: {borderBottomWidth: 0.5, borderBottomColor: '#B3BACD'},
  filled: {minWidth: '100%'},
  tab: {minHeight: touchTarget, justifyContent: 'flex-end', alignItems: 'center'},
  apart: {paddingHorizontal: spacing.s16},
  share: {flexGrow: 1, flexShrink: 0, flexBasis: 0, minWidth: 'auto'},
  indicator: {
    alignSelf: 'stretch',
    height: scaleSize(2),
    marginTop: spacing.s8,
    borderRadius: scaleSize(1),
  },
  faint: {backgroundColor: '#FBFAFC'},
  active: {backgroundColor: ThemePalette.themeColor},
});
