export const DIALOG = '[role=dialog]';

let lastFocused: HTMLElement | undefined;

document.addEventListener('focusin', ({target}) => {
  const element = target as HTMLElement;
  if (!element.closest(DIALOG)) lastFocused = element;
});

/** Returns the last focused element outside dialogs, so that the focus can return to it. */
export const lastPlace = () => lastFocused;
