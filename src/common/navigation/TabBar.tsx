/*
 * Draws the bar from two lists that belong together: `tabs` supplies titles and icons, and the
 * navigator's `state.routes` supplies names, parameters and the selected index. A press dispatches
 * a navigation action, the navigator updates its state, and the bar renders again with the new
 * selection.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {CommonActions} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isiOS, scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {UnthrottledPressable} from '@/ui/widgets/unthrottledTouchables';
import type {BottomTab} from './BottomTabs';

type TabBarProps = BottomTabBarProps & {tabs: readonly BottomTab[]};

export function TabBar({tabs, state, navigation}: TabBarProps) {
  // The bar grows by the bottom inset and pads the same amount. With a bar height of 54 and an
  // inset of 34, it is 88 high, and the tabs keep their 54.
  const {bottom} = useInsets();
  return (
    <View role="tablist" style={[styles.bar, {height: BAR_HEIGHT + bottom, paddingBottom: bottom}]}>
      {tabs.map(({title, icon, selectedIcon}, index) => {
        const isChosen = index === state.index;
        const color = isChosen ? ThemePalette.themeColor : ColorPalette.f6B6B6B;
        // Entries are matched by position, so `tabs` must have the same order and length as the
        // routes. `BottomTabs` creates its screens from the same list. The action below names
        // `state.key` as its target, so that this navigator handles it and not another one with a
        // route of the same name.
        const {name, params} = state.routes[index]!;
        return (
          <UnthrottledPressable
            key={name}
            // With the role `tab`, the screen reader of an iPhone does not announce that the element can be pressed.
            role={isiOS() ? 'button' : 'tab'}
            aria-selected={isChosen}
            android_ripple={{borderless: true}}
            onPress={() => navigation.dispatch({...CommonActions.navigate(name, params), target: state.key})}
            style={styles.tab}
          >
            <Icon name={isChosen ? selectedIcon : icon} size={ICON_SIZE} color={color} style={styles.icon} />
            <SubText numberOfLines={1} color={color} style={styles.title}>
              {i18nt(title)}
            </SubText>
          </UnthrottledPressable>
        );
      })}
    </View>
  );
}

/** In points. Higher on wide screens, where the titles are larger. */
const BAR_HEIGHT = Math.max(54, scaleSize(54));
/**
 * With its vertical margins of 1.5 and the tab padding of 5, the icon takes 38 points of the
 * height, which leaves about 16 of 54 for the title.
 */
const ICON_SIZE = 25;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ColorPalette.divideLine,
    backgroundColor: ColorPalette.white,
  },
  tab: {flex: 1, alignItems: 'center', padding: 5},
  icon: {marginVertical: 1.5},
  // Long titles also use the padding of the tab.
  title: {marginHorizontal: -spacing.s4, fontSize: setFontSize(10), fontWeight: '500', textAlign: 'center'},
});
