/** Can be dragged by the mouse, by a finger that has rested on it, and by the arrow keys. */
import {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, View, type ViewProps} from 'react-native';
import {HOLD, type HoldToDragProps} from './holdToDragProps';

/** Below this a finger still rests and a mouse still clicks. */
const SLACK = 6;

export function HoldToDrag({title, place, count, onStart, onMove, onEnd, onStep, children}: HoldToDragProps) {
  const surface = useRef<View>(null);
  const content = useRef<View>(null);
  const start = useEffectEvent(onStart);
  const move = useEffectEvent(onMove);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    const element = surface.current as unknown as HTMLElement;
    // Neither the mouse nor the keyboard reaches what is only to be looked at.
    (content.current as unknown as HTMLElement).inert = true;
    const listening = new AbortController();
    const {signal} = listening;
    let pressed: {x: number; y: number} | undefined;
    let isDragged = false;
    let timer: ReturnType<typeof setTimeout>;

    const begin = ({pointerId}: PointerEvent, y: number) => {
      clearTimeout(timer);
      if (!pressed || isDragged) return;
      isDragged = true;
      element.setPointerCapture(pointerId);
      start(y);
    };
    const letGo = () => {
      clearTimeout(timer);
      pressed = undefined;
      if (isDragged) end();
      isDragged = false;
    };

    const on = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      listener: (event: HTMLElementEventMap[Name]) => void,
    ) => element.addEventListener(name, listener, {signal, passive: false});
    on('pointerdown', event => {
      if (event.button !== 0 || !event.isPrimary) return;
      pressed = {x: event.clientX, y: event.clientY};
      timer = setTimeout(() => begin(event, event.clientY), HOLD);
    });
    on('pointermove', event => {
      if (isDragged) move(event.clientY);
      if (!pressed || isDragged) return;
      if (Math.hypot(event.clientX - pressed.x, event.clientY - pressed.y) < SLACK) return;
      if (event.pointerType === 'mouse') begin(event, pressed.y);
      else letGo();
    });
    on('pointerup', letGo);
    on('pointercancel', letGo);
    // The browser would scroll the page instead, or open its menu.
    on('touchmove', event => isDragged && event.cancelable && event.preventDefault());
    on('contextmenu', event => pressed && event.preventDefault());
    return () => {
      letGo();
      listening.abort();
    };
  }, []);

  const keyboard = {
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
      aria-valuenow={place}
      tabIndex={0}
      style={styles.surface}
      {...keyboard}
    >
      <View ref={content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  surface: {cursor: 'grab', userSelect: 'none', WebkitTouchCallout: 'none'} as object,
});
