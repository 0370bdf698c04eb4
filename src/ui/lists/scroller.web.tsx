import {ScrollView, type ScrollViewProps} from 'react-native';

/**
 * The `renderScrollComponent` of `RefreshListView` in a browser. While another page covers a list, the browser reports
 * that the list has no size and is scrolled to the top. Without these conditions the list would render its first rows
 * then, and be blank when the user returns.
 */
export const renderScrollComponent = ({
  onLayout,
  onContentSizeChange,
  onScroll,
  ...view
}: ScrollViewProps) => (
  <ScrollView
    {...view}
    onLayout={event => event.nativeEvent.layout.width > 0 && onLayout?.(event)}
    onContentSizeChange={(width, height) => width > 0 && onContentSizeChange?.(width, height)}
    onScroll={event => event.nativeEvent.layoutMeasurement.width > 0 && onScroll?.(event)}
  />
);
