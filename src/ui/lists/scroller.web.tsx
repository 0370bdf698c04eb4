/**
 * The same in a browser, where what lies behind another page has no size and is scrolled nowhere. A list that heard of
 * that would draw its first rows, and show nothing at its place when the user comes back.
 */
import {ScrollView, type ScrollViewProps} from 'react-native';

export const renderScroller = ({onLayout, onContentSizeChange, onScroll, ...view}: ScrollViewProps) => (
  <ScrollView
    {...view}
    onLayout={event => event.nativeEvent.layout.width > 0 && onLayout?.(event)}
    onContentSizeChange={(width, height) => width > 0 && onContentSizeChange?.(width, height)}
    onScroll={event => event.nativeEvent.layoutMeasurement.width > 0 && onScroll?.(event)}
  />
);
