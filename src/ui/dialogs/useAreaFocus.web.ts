/**
 * Keeps focus in the area in front: the screens, or the dialog that covers them. What is covered cannot be
 * reached at all, and gets its focus back when it is in front again.
 */
import {useEffect, useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

export function useAreaFocus(isCovered: boolean, isDialog: boolean) {
  const area = useRef<View>(null);
  const left = useRef<HTMLElement>(undefined);

  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const focused = document.activeElement;
    const isInside = element.contains(focused);
    element.inert = isCovered;
    if (isCovered) {
      left.current = isInside ? (focused as HTMLElement) : undefined;
      return;
    }
    const next = left.current ?? (isDialog && !isInside ? element : undefined);
    next?.focus({preventScroll: true});
  }, [isCovered, isDialog]);

  useEffect(() => {
    if (!isDialog || isCovered) return;
    const press = (event: KeyboardEvent) => {
      if (event.key === 'Escape') overlayHostRef.current?.pressBack();
      if (event.key === 'Tab') turnRound(event, area.current as unknown as HTMLElement);
    };
    document.addEventListener('keydown', press);
    return () => document.removeEventListener('keydown', press);
  }, [isCovered, isDialog]);

  return area;
}

const CONTROLS = 'a[href], button, input, textarea, select, iframe, [tabindex]';

/** From the last control on to the first, and the other way round. */
function turnRound(event: KeyboardEvent, area: HTMLElement) {
  const controls = Array.from(area.querySelectorAll<HTMLElement>(CONTROLS)).filter(
    control => control.tabIndex >= 0 && !control.matches(':disabled') && control.offsetParent,
  );
  const [end, start] = event.shiftKey ? [controls[0], controls.at(-1)] : [controls.at(-1), controls[0]];
  const focused = document.activeElement;
  const isAtEnd = focused === end || !area.contains(focused) || (event.shiftKey && focused === area);
  if (!isAtEnd) return;
  event.preventDefault();
  start?.focus();
}
