/** Lets the keys that press buttons do what people expect of them in a browser. */

/** What the space key chooses, too. Buttons listen to it anyway. */
const CHOSEN_BY_SPACE = ['checkbox', 'radio', 'tab', 'switch', 'menuitem'];

document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !CHOSEN_BY_SPACE.includes(control.getAttribute('role') ?? '')) return;
  // It would also scroll the page.
  event.preventDefault();
  // A held key repeats this event. Each repetition would press whatever control the next page has focused.
  if (!event.repeat) control.click();
});

// A key that is held presses once, or it would go on with whatever comes next. Listens early: buttons pass no keys on.
document.addEventListener(
  'keydown',
  event => {
    if (event.repeat && event.key === 'Enter' && (event.target as HTMLElement).matches('button, a')) {
      event.preventDefault();
    }
  },
  {capture: true},
);
