/** Follows the mouse, and a finger that moves sideways. One that moves up or down scrolls the page. */
import {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import type {TouchSurfaceProps} from './touchSurfaceProps';

/** How far a finger moves before it is clear where to. */
const SLACK = 8;

export function TouchSurface({onFollow, onTap, onLeave, leavesSwipes, children}: TouchSurfaceProps) {
  const surface = useRef<View>(null);
  const follow = useEffectEvent(onFollow);
  const tap = useEffectEvent(onTap);
  const leave = useEffectEvent(onLeave);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement;
    // The values of a point lie above the chart: the mouse on them is still on the chart.
    const area = element.parentElement?.parentElement ?? element;
    const listening = new AbortController();
    const {signal} = listening;
    const placeOf = ({clientX}: PointerEvent) => clientX - element.getBoundingClientRect().left;

    let finger: {x: number; y: number; isFollowed: boolean} | undefined;

    area.addEventListener(
      'pointermove',
      event => {
        if (event.pointerType === 'mouse') follow(placeOf(event));
      },
      {signal},
    );
    area.addEventListener('pointerleave', event => event.pointerType === 'mouse' && leave(), {signal});

    element.addEventListener(
      'pointerdown',
      event => {
        if (event.pointerType === 'mouse') return;
        finger = {x: event.clientX, y: event.clientY, isFollowed: false};
      },
      {signal},
    );
    element.addEventListener(
      'pointermove',
      event => {
        // What turns the page reads nothing.
        if (!finger || event.pointerType === 'mouse' || leavesSwipes) return;
        const aside = Math.abs(event.clientX - finger.x);
        if (aside > SLACK && aside > Math.abs(event.clientY - finger.y)) finger.isFollowed = true;
        if (finger.isFollowed) follow(placeOf(event));
      },
      {signal},
    );
    element.addEventListener(
      'pointerup',
      event => {
        if (finger && !finger.isFollowed) tap(placeOf(event));
        finger = undefined;
      },
      {signal},
    );
    element.addEventListener('pointercancel', () => (finger = undefined), {signal});
    return () => listening.abort();
  }, [leavesSwipes]);

  return (
    <View ref={surface} style={[StyleSheet.absoluteFill, leavesSwipes ? undefined : sidewaysIsOurs]}>
      {children}
    </View>
  );
}

/** The browser scrolls up and down, and leaves every other movement to the chart. */
const sidewaysIsOurs = {touchAction: 'pan-y'} as ViewStyle;
