/**
 * Room below the last thing of a page that scrolls, so that it comes out from under the bar that the system keeps at
 * the foot of the screen. Every `RefreshListView` has it.
 */
import {createContext, useContext} from 'react';
import {View} from 'react-native';
import {useInsets} from '@/ui/useInsets';

/** Whether something else stands between the page and the foot of the screen, such as a bar with tabs. */
export const HasBarBelow = createContext(false);

export function PageEnd() {
  const {bottom} = useInsets();
  return useContext(HasBarBelow) ? null : <View style={{height: bottom}} />;
}
