export const DIALOG_SELECTOR = '[role=dialog]';

let lastFocused: HTMLElement | undefined;

document.addEventListener('focusin', ({target}) => {
  const element = target as HTMLElement;
  if (!element.closest(DIALOG_SELECTOR)) lastFocused = element;
});

/** Returns the last focused element outside dialogs, so that the focus can return to it. */
export const getLastFocusedElement = () => lastFocused;
