/** Corrects how the Space and Enter keys press controls in a browser. */

/** React Native for Web presses these controls with Enter only, but browsers' own controls react to Space as well. */
const ROLES_PRESSED_BY_SPACE = ['checkbox', 'radio', 'tab', 'switch', 'menuitem'];

document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !ROLES_PRESSED_BY_SPACE.includes(control.getAttribute('role') ?? '')) return;
  // The Space key would also scroll the page.
  event.preventDefault();
  // A held key repeats this event. Each repetition would press the control that the next page has focused.
  if (!event.repeat) control.click();
});

// While Enter or Space is held, the repetitions would press the control that the next page has focused. Listens in the
// capture phase, because buttons stop the propagation of key events.
document.addEventListener(
  'keydown',
  event => {
    const isPressKey = ['Enter', ' '].includes(event.key);
    if (event.repeat && isPressKey && (event.target as HTMLElement).matches('button, a')) {
      event.preventDefault();
    }
  },
  {capture: true},
);
