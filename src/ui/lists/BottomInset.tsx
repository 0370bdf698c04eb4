import {createContext, useContext} from 'react';
import {View} from 'react-native';
import {useInsets} from '@/ui/useInsets';

/**
 * True where something else, such as a tab bar, is between the page and the bottom edge of the screen. Then
 * `BottomInset` is not needed.
 */
export const HasBottomBarContext = createContext(false);

/**
 * Space after the last element of a scrolling page, as high as the system's bar at the bottom of the screen. Without
 * it the bar would cover that element. `RefreshListView` has this space already.
 */
export function BottomInset() {
  const {bottom} = useInsets();
  return useContext(HasBottomBarContext) ? null : <View style={{height: bottom}} />;
}
