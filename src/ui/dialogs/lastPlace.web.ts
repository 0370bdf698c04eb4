/** Where the focus was last on the pages. Dialogs do not count: when they have done their work, they are gone. */
export const DIALOG = '[role=dialog]';

let place: HTMLElement | undefined;

document.addEventListener('focusin', ({target}) => {
  const element = target as HTMLElement;
  if (!element.closest(DIALOG)) place = element;
});

export const lastPlace = () => place;
