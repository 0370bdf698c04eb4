import {watchPull} from './watchPull.web';

/** A scrolling element as far as pulling concerns it. */
function makeList(scrollTop: number, isAllowed = true) {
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
  const touch = (type: string, ...touches: {clientX: number; clientY: number}[]) =>
    element.dispatchEvent(Object.assign(new Event(type, {cancelable: true}), {touches}));
  return {touch, released};
}

test.each([
  ['a pull at the top', 0, true, {clientX: 5, clientY: 108}, [100]],
  ['a pull further down scrolls', 40, true, {clientX: 5, clientY: 108}, []],
  ['a movement to the side', 0, true, {clientX: 150, clientY: 108}, []],
  ['a press', 0, true, {clientX: 2, clientY: 3}, []],
  ['a pull while it is loading', 0, false, {clientX: 5, clientY: 108}, []],
])('%s', (_, scrollTop, isAllowed, end, expected) => {
  const {touch, released} = makeList(scrollTop, isAllowed);
  touch('touchstart', {clientX: 0, clientY: 0});
  touch('touchmove', end);
  touch('touchend');
  expect(released).toEqual(expected);
});
