import {useIsFocused} from '@react-navigation/native';
import {useLayoutEffect, useRef} from 'react';
import {i18nt} from '@/foundation/i18n/i18n';
import {DIALOG_SELECTOR, getLastFocusedElement} from '@/ui/dialogs/getLastFocusedElement.web';

/** Milliseconds between two searches for the heading, which may still be loading. */
const SEARCH_INTERVAL = 100;

/**
 * Moves the focus of the keyboard and of screen readers to the heading of a page that opens, or back to the last
 * focused element when the user returns to the page. Also shows the heading as the title of the browser's tab.
 */
export function useHeadingFocus(): void {
  const isFocused = useIsFocused();
  const lastFocused = useRef<HTMLElement>(undefined);

  // A layout effect, so that the clean-up saves the focused element before the next page focuses a field of its own.
  useLayoutEffect(() => {
    if (!isFocused) return;
    const previouslyFocused = getLastFocusedElement();
    const focusPage = () => {
      const heading = findVisibleHeading();
      // Wait until an open dialog has closed, because closing it restores the earlier focus.
      if (!heading || document.querySelector(DIALOG_SELECTOR)) return;
      clearInterval(timer);
      document.title = createDocumentTitle(heading);
      // Keep the focus if the page has focused a field itself, or if the user has already moved it with the keyboard.
      if (document.activeElement !== document.body || getLastFocusedElement() !== previouslyFocused) return;
      if (lastFocused.current && !opensKeyboard(lastFocused.current))
        lastFocused.current.focus({preventScroll: true});
      if (document.activeElement !== document.body) return;
      heading.tabIndex = -1;
      heading.focus({preventScroll: true});
    };
    const timer = setInterval(focusPage, SEARCH_INTERVAL);
    return () => {
      clearInterval(timer);
      lastFocused.current = getLastFocusedElement();
    };
  }, [isFocused]);
}

/** Skips the headings of pages below the current one, which are hidden but still in the document. */
const findVisibleHeading = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[role=heading]')).find(
    heading =>
      heading.textContent &&
      !heading.closest('[inert]') &&
      getComputedStyle(heading).visibility === 'visible',
  );

function createDocumentTitle({textContent}: HTMLElement) {
  const name = i18nt('app_name');
  return textContent.includes(name) ? textContent : `${textContent} - ${name}`;
}

/** Touch devices open their keyboard when a text field is focused. */
const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;
