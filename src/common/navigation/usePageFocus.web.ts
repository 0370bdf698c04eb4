/**
 * Who uses the keys or hears the screen goes on at the heading of a page that opens, and where they were on one that
 * comes back. The document is named after the page in front.
 */
import {useIsFocused} from '@react-navigation/native';
import {useLayoutEffect, useRef} from 'react';
import {i18nt} from '@/foundation/i18n/i18n';
import {DIALOG, lastPlace} from '@/ui/dialogs/lastPlace.web';

/** The page is drawn first, and its heading may be on its way. */
const LOOK_EVERY = 100;

export function usePageFocus(): void {
  const isInFront = useIsFocused();
  const place = useRef<HTMLElement>(undefined);

  // Before the next page is drawn, whose own choice of a field is none of this page's.
  useLayoutEffect(() => {
    if (!isInFront) return;
    const before = lastPlace();
    const arrive = () => {
      const heading = shownHeading();
      // A dialog gives the focus back when it closes.
      if (!heading || document.querySelector(DIALOG)) return;
      clearInterval(timer);
      document.title = documentTitle(heading);
      // A page may have chosen a field by itself, and quick keys have been at work on it already.
      if (document.activeElement !== document.body || lastPlace() !== before) return;
      if (place.current && !opensKeyboard(place.current)) place.current.focus({preventScroll: true});
      if (document.activeElement !== document.body) return;
      heading.tabIndex = -1;
      heading.focus({preventScroll: true});
    };
    const timer = setInterval(arrive, LOOK_EVERY);
    return () => {
      clearInterval(timer);
      place.current = lastPlace();
    };
  }, [isInFront]);
}

/** Pages behind the one in front are still there, but hidden. */
const shownHeading = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[role=heading]')).find(
    heading =>
      heading.textContent &&
      !heading.closest('[inert]') &&
      getComputedStyle(heading).visibility === 'visible',
  );

function documentTitle({textContent}: HTMLElement) {
  const name = i18nt('app_name');
  return textContent.includes(name) ? textContent : `${textContent} - ${name}`;
}

const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;
