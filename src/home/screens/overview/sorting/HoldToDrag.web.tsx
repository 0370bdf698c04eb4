import {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, View, type ViewProps} from 'react-native';
import {HOLD_TIME, type HoldToDragProps} from './holdToDragProps';

/** Points. Shorter movements are ignored: a mouse does not drag yet, and a finger still counts as held. */
const MOVE_TOLERANCE = 6;

/** Lets the user drag its content by mouse, with a finger after holding it on the content, or with the arrow keys. */
export function HoldToDrag({
  title,
  position,
  count,
  onStart,
  onMove,
  onEnd,
  onStep,
  children,
}: HoldToDragProps) {
  const surface = useRef<View>(null);
  const content = useRef<View>(null);
  const start = useEffectEvent(onStart);
  const move = useEffectEvent(onMove);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement;
    // The content is only displayed: buttons and links in it must not react to mouse and keyboard.
    (content.current as unknown as HTMLElement).inert = true;
    const listeners = new AbortController();
    const {signal} = listeners;
    let state: 'idle' | 'pressed' | 'dragging' = 'idle';
    let pressedAt = {x: 0, y: 0};
    let timer: ReturnType<typeof setTimeout>;

    const startDrag = () => {
      clearTimeout(timer);
      state = 'dragging';
      start(pressedAt.y);
    };
    const release = () => {
      clearTimeout(timer);
      if (state === 'dragging') end();
      state = 'idle';
    };

    const listen = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      listener: (event: HTMLElementEventMap[Name]) => void,
    ) => element.addEventListener(name, listener, {signal, passive: false});
    listen('pointerdown', event => {
      if (state !== 'idle' || event.button !== 0 || !event.isPrimary) return;
      // Without this, a mouse that leaves the element would send no further events to it.
      element.setPointerCapture(event.pointerId);
      state = 'pressed';
      pressedAt = {x: event.clientX, y: event.clientY};
      timer = setTimeout(startDrag, HOLD_TIME);
    });
    listen('pointermove', event => {
      if (state === 'dragging') move(event.clientY);
      if (state !== 'pressed') return;
      if (Math.hypot(event.clientX - pressedAt.x, event.clientY - pressedAt.y) < MOVE_TOLERANCE) return;
      if (event.pointerType === 'mouse') startDrag();
      else release();
    });
    listen('pointerup', release);
    listen('pointercancel', release);
    // Otherwise the browser would scroll the page or open its context menu.
    listen('touchmove', event => state === 'dragging' && event.cancelable && event.preventDefault());
    listen('contextmenu', event => state !== 'idle' && event.preventDefault());
    return () => {
      release();
      listeners.abort();
    };
  }, []);

  const keyboardProps = {
    onKeyDown: (event: KeyboardEvent) => {
      const step = ({ArrowUp: -1, ArrowDown: 1} as const)[event.key];
      if (!step) return;
      event.preventDefault();
      onStep(step);
    },
  } as ViewProps;
  return (
    <View
      ref={surface}
      role="slider"
      aria-label={title}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={position}
      tabIndex={0}
      style={styles.surface}
      {...keyboardProps}
    >
      <View ref={content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  surface: {cursor: 'grab', userSelect: 'none', WebkitTouchCallout: 'none'} as object,
});
