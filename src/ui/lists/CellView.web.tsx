import {useEffect, useRef} from 'react';
import {type LayoutChangeEvent, View, type ViewProps} from 'react-native';

type LayoutHandler = NonNullable<ViewProps['onLayout']>;

const layoutHandlers = new WeakMap<Element, LayoutHandler>();

const observer = new ResizeObserver(entries => {
  // Skip the rows of a list that another screen covers: the list would store a height of 0 for them.
  const visible = entries.filter(({target}) => (target as HTMLElement).offsetParent);
  const measured = visible.map(({target}) => {
    const {offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height} = target as HTMLElement;
    return {target, event: {nativeEvent: {layout: {x, y, width, height}}} as LayoutChangeEvent};
  });
  // The handlers make the list render more rows. Within this callback, the browser would then have to compute the
  // layout twice.
  setTimeout(() => {
    for (const {target, event} of measured) layoutHandlers.get(target)?.(event);
  });
});

/**
 * The view around one row of a list. A plain `View` would make the browser compute the layout of the page for each
 * row. One observer measures all rows together, right after the browser has computed the layout anyway.
 */
export function CellView({onLayout, ...view}: ViewProps) {
  const cell = useRef<View>(null);

  useEffect(() => {
    const element = cell.current as unknown as Element;
    if (!onLayout) return;
    layoutHandlers.set(element, onLayout);
    observer.observe(element);
    return () => {
      layoutHandlers.delete(element);
      observer.unobserve(element);
    };
  }, [onLayout]);

  return <View ref={cell} {...view} />;
}
