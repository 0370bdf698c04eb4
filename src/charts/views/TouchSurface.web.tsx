import {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import type {TouchSurfaceProps} from './touchSurfaceProps';

/** Points. After this distance, a horizontal movement is a drag. */
const MOVE_THRESHOLD = 8;

/** Reports mouse movements, taps and horizontal drags on a chart. Vertical movements of a finger scroll the page. */
export function TouchSurface({onMove, onTap, onMouseLeave, isInPager, children}: TouchSurfaceProps) {
  const surface = useRef<View>(null);
  const follow = useEffectEvent(onMove);
  const tap = useEffectEvent(onTap);
  const leave = useEffectEvent(onMouseLeave);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement;
    // This parent also contains the popup with the values. Without it, moving the mouse onto the popup would remove the
    // highlight.
    const area = element.parentElement?.parentElement ?? element;
    const abortController = new AbortController();
    const {signal} = abortController;
    const getX = ({clientX}: PointerEvent) => clientX - element.getBoundingClientRect().left;

    let finger: {x: number; y: number; isDragging: boolean} | undefined;

    area.addEventListener(
      'pointermove',
      event => {
        if (event.pointerType === 'mouse') follow(getX(event));
      },
      {signal},
    );
    area.addEventListener('pointerleave', event => event.pointerType === 'mouse' && leave(), {signal});

    element.addEventListener(
      'pointerdown',
      event => {
        if (event.pointerType === 'mouse') return;
        finger = {x: event.clientX, y: event.clientY, isDragging: false};
      },
      {signal},
    );
    element.addEventListener(
      'pointermove',
      event => {
        // If the chart is on a page that users can swipe, a horizontal movement changes the page.
        if (!finger || event.pointerType === 'mouse' || isInPager) return;
        const distanceX = Math.abs(event.clientX - finger.x);
        if (distanceX > MOVE_THRESHOLD && distanceX > Math.abs(event.clientY - finger.y))
          finger.isDragging = true;
        if (finger.isDragging) follow(getX(event));
      },
      {signal},
    );
    element.addEventListener(
      'pointerup',
      event => {
        if (finger && !finger.isDragging) tap(getX(event));
        finger = undefined;
      },
      {signal},
    );
    element.addEventListener('pointercancel', () => (finger = undefined), {signal});
    return () => abortController.abort();
  }, [isInPager]);

  return (
    <View ref={surface} style={[StyleSheet.absoluteFill, isInPager ? undefined : onlyVerticalScrolling]}>
      {children}
    </View>
  );
}

/**
 * Limits the browser to vertical scrolling. Otherwise it would also handle horizontal drags, and the chart would
 * receive no events.
 */
const onlyVerticalScrolling = {touchAction: 'pan-y'} as ViewStyle;
