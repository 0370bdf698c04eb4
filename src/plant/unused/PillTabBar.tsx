/*
 * Draws one pressable pill per name and reports the index of the pressed one. It keeps no
 * selection of its own: the parent passes the index in and must change it after a press, or the
 * highlight stays where it was.
 */
import {ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PillTabBarProps = {
  tabs?: readonly string[];
  /**
   * Counts from 0. An index outside `tabs` highlights nothing.
   */
  selectedIndex?: number;
  /**
   * Also called when the selected tab is pressed again.
   */
  onChangeIndex?: (index: number) => void;
  boxStyle?: StyleProp<ViewStyle>;
  /**
   * Applies to each tab, selected or not.
   */
  tabBoxStyle?: StyleProp<ViewStyle>;
  /**
   * Added after `tabBoxStyle`, so it wins where both set the same property.
   */
  selectedTabBoxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Added after `textStyle` in the same way. The text colour itself is passed separately, as a
   * prop.
   */
  selectedTextStyle?: StyleProp<TextStyle>;
};

/** A row of tabs that scrolls horizontally. The selected tab has a coloured background. */
export const PillTabBar = ({
  tabs = [],
  selectedIndex = 0,
  onChangeIndex,
  boxStyle,
  tabBoxStyle,
  selectedTabBoxStyle,
  textStyle,
  selectedTextStyle,
}: PillTabBarProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.content}>
    <View accessibilityRole="tablist" style={[styles.row, boxStyle]}>
      {tabs.map((tab, index) => {
        const isSelected = index === selectedIndex;
        // The index is the key because two tabs may have the same name.
        return (
          <SubTouchableOpacity
            key={index}
            acceptsRapidPresses
            accessibilityRole="tab"
            aria-selected={isSelected}
            activeOpacity={0.75}
            hitSlop={reach}
            onPress={() => onChangeIndex?.(index)}
            style={[styles.tab, tabBoxStyle, isSelected && [styles.selectedTab, selectedTabBoxStyle]]}
          >
            <HitSlopArea {...reach} />
            <SubText
              t12
              color={isSelected ? ColorPalette.white : ColorPalette.f707487}
              style={[textStyle, isSelected && selectedTextStyle]}
            >
              {tab}
            </SubText>
          </SubTouchableOpacity>
        );
      })}
    </View>
  </ScrollView>
);

/**
 * Shared by the `hitSlop` of the tab and the HitSlopArea inside it, so that both describe the same
 * area. It is read on rendering, after the module has loaded, so it can stand below the component.
 */
const reach = getVerticalHitSlop(scaleSize(31));

const styles = StyleSheet.create({
  content: {paddingHorizontal: spacing.s16},
  row: {flexDirection: 'row', paddingTop: scaleSize(15), paddingBottom: spacing.s12},
  tab: {padding: spacing.s8, borderRadius: radius.small},
  selectedTab: {backgroundColor: ThemePalette.themeColor},
});
