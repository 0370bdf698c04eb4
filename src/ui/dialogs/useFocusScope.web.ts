import {useEffect, useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

/**
 * Makes a dialog or the screens unreachable for the keyboard and for screen readers while something covers them, and
 * restores their focus afterwards. In a dialog, Escape works like the back button, and Tab does not leave the dialog.
 * Returns the `ref` for the view that contains them.
 */
export function useFocusScope(isCovered: boolean, isDialog: boolean) {
  const area = useRef<View>(null);
  const lastFocused = useRef<HTMLElement>(undefined);

  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const focused = document.activeElement;
    const isInside = element.contains(focused);
    element.inert = isCovered;
    if (isCovered) {
      lastFocused.current = isInside ? (focused as HTMLElement) : undefined;
      return;
    }
    const next = lastFocused.current ?? (isDialog && !isInside ? element : undefined);
    next?.focus({preventScroll: true});
  }, [isCovered, isDialog]);

  useEffect(() => {
    if (!isDialog || isCovered) return;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key === 'Escape') overlayHostRef.current?.pressBack();
      if (event.key === 'Tab') wrapFocus(event, area.current as unknown as HTMLElement);
    };
    document.addEventListener('keydown', handleKey);
    return () => document.removeEventListener('keydown', handleKey);
  }, [isCovered, isDialog]);

  return area;
}

const CONTROL_SELECTOR = 'a[href], button, input, textarea, select, iframe, [tabindex]';

/**
 * Keeps the focus inside the area: after the last control, Tab continues with the first one. Before the first control,
 * Shift+Tab continues with the last one.
 */
function wrapFocus(event: KeyboardEvent, area: HTMLElement) {
  const controls = Array.from(area.querySelectorAll<HTMLElement>(CONTROL_SELECTOR)).filter(
    control => control.tabIndex >= 0 && !control.matches(':disabled') && control.offsetParent,
  );
  const [end, start] = event.shiftKey ? [controls[0], controls.at(-1)] : [controls.at(-1), controls[0]];
  const focused = document.activeElement;
  const isAtEnd = focused === end || !area.contains(focused) || (event.shiftKey && focused === area);
  if (!isAtEnd) return;
  event.preventDefault();
  start?.focus();
}
