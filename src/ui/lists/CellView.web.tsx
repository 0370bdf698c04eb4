/**
 * The same in a browser. The usual box measures itself alone and makes the browser lay out the page each time;
 * these are measured together, right after the browser has laid them out anyway.
 */
import {useEffect, useRef} from 'react';
import {View, type LayoutChangeEvent, type ViewProps} from 'react-native';

type Report = NonNullable<ViewProps['onLayout']>;

const reports = new WeakMap<Element, Report>();

const observer = new ResizeObserver(entries => {
  // A list below another screen is not laid out at all, and would remember rows without height.
  const seen = entries.filter(({target}) => (target as HTMLElement).offsetParent);
  const measured = seen.map(({target}) => {
    const {offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height} = target as HTMLElement;
    return {target, event: {nativeEvent: {layout: {x, y, width, height}}} as LayoutChangeEvent};
  });
  // Later, because a list that answers with more rows would have the browser start over.
  setTimeout(() => {
    for (const {target, event} of measured) reports.get(target)?.(event);
  });
});

export function CellView({onLayout, ...view}: ViewProps) {
  const frame = useRef<View>(null);

  useEffect(() => {
    const element = frame.current as unknown as Element;
    if (!onLayout) return;
    reports.set(element, onLayout);
    observer.observe(element);
    return () => {
      reports.delete(element);
      observer.unobserve(element);
    };
  }, [onLayout]);

  return <View ref={frame} {...view} />;
}
