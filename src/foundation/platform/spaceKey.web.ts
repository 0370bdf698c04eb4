/** Lets the space key choose what people expect it to choose in a browser. Buttons listen to it anyway. */
const CHOSEN_BY_SPACE = ['checkbox', 'radio', 'tab', 'switch', 'menuitem'];

document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !CHOSEN_BY_SPACE.includes(control.getAttribute('role') ?? '')) return;
  // It would also scroll the page.
  event.preventDefault();
  control.click();
});
