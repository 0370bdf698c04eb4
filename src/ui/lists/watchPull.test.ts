import {watchPull} from './watchPull.web';

/** An object with the properties of a DOM element that `watchPull` uses. */
function makeList(scrollTop: number, isAllowed = true) {
  // `EventTarget` supplies the real listener and dispatch functions, so no DOM is needed.
  const element = Object.assign(new EventTarget(), {
    lastElementChild: {scrollTop},
    ownerDocument: new EventTarget(),
  });
  const released: number[] = [];
  watchPull(element as unknown as HTMLElement, {
    isAllowed: () => isAllowed,
    onPull: () => undefined,
    onRelease: distance => released.push(distance),
  });
  // A plain `Event` has no `touches`, so they are added here. `touchend` is sent with an empty
  // list, as after lifting the last finger.
  const touch = (type: string, ...touches: {clientX: number; clientY: number}[]) =>
    element.dispatchEvent(Object.assign(new Event(type, {cancelable: true}), {touches}));
  return {touch, released};
}

// Each case changes one condition of the first, in which moving down by 108 is reported as 100.
test.each([
  ['reports a pull that starts at the top of the list', 0, true, {clientX: 5, clientY: 108}, [100]],
  ['ignores a pull that starts further down', 40, true, {clientX: 5, clientY: 108}, []],
  ['ignores a movement to the side', 0, true, {clientX: 150, clientY: 108}, []],
  ['ignores a movement of 3 pixels, which is a press', 0, true, {clientX: 2, clientY: 3}, []],
  ['ignores a pull while pulling is not allowed', 0, false, {clientX: 5, clientY: 108}, []],
])('the pull detection of lists in a browser %s', (_, scrollTop, isAllowed, end, expected) => {
  const {touch, released} = makeList(scrollTop, isAllowed);
  touch('touchstart', {clientX: 0, clientY: 0});
  touch('touchmove', end);
  touch('touchend');
  expect(released).toEqual(expected);
});
