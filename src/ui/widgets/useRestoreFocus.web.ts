import {useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';
import {getLastFocusedElement} from '@/ui/dialogs/getLastFocusedElement.web';

/**
 * Makes a disabled form unreachable for the keyboard and for screen readers. Afterwards focuses the first invalid
 * field, or else the element that had the focus before, such as a button in the header. Returns the `ref` for the view
 * around the form.
 */
export function useRestoreFocus(isDisabled: boolean) {
  const areaRef = useRef<View>(null);
  const lastFocused = useRef<HTMLElement>(undefined);

  useLayoutEffect(() => {
    const element = areaRef.current as unknown as HTMLElement;
    element.inert = isDisabled;
    if (isDisabled) {
      lastFocused.current = getLastFocusedElement();
    } else if (lastFocused.current) {
      const invalidField = element.querySelector<HTMLElement>('[aria-invalid=true]');
      if (invalidField) invalidField.focus();
      // Only if the user has not focused another element in the meantime.
      else if (document.activeElement === document.body) lastFocused.current.focus({preventScroll: true});
    }
  }, [isDisabled]);

  return areaRef;
}
