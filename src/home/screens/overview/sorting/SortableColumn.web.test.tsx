/*
 * Runs `SortableColumn` with the browser version of `HoldToDrag`, and checks which pointer
 * sequences start a drag. The test renderer has no DOM, so `renderCards` supplies event targets as
 * elements, and the test dispatches pointer events to the first card.
 */
import {act, render} from '@testing-library/react-native';
import {SortableColumn} from './SortableColumn';

jest.mock('./HoldToDrag', () => jest.requireActual('./HoldToDrag.web'));
// With React Native's own mock of `View`, `createNodeMock` could not provide the elements.
jest.mock('react-native/Libraries/Components/View/View', () => ({__esModule: true, default: 'View'}));
// Lets the test decide how much time passes while the pointer is held.
jest.useFakeTimers();

const items = [
  {id: 'low', title: 'low', height: 100, content: null},
  {id: 'high', title: 'high', height: 300, content: null},
  {id: 'middle', title: 'middle', height: 200, content: null},
];

/** Renders the cards, and returns the DOM element of the first one. */
function renderCards(onSort: () => void) {
  const elements = new Map<string, EventTarget>();
  render(<SortableColumn items={items} onSort={onSort} />, {
    createNodeMock: ({props}) => {
      // A plain `EventTarget` has no `setPointerCapture`, so a stub is added.
      const element = Object.assign(new EventTarget(), {setPointerCapture: () => undefined});
      elements.set((props as {'aria-label'?: string})['aria-label'] ?? '', element);
      return element;
    },
  });
  return elements.get('low')!;
}

test.each([
  ['a mouse drags a card immediately', {pointerType: 'mouse', holdTime: 0}, [[['high', 'low', 'middle']]]],
  [
    'a finger that is held on a card drags the card, even if the finger moves slightly',
    {pointerType: 'touch', holdTime: 300},
    [[['high', 'low', 'middle']]],
  ],
  ['a finger that moves immediately does not drag a card', {pointerType: 'touch', holdTime: 0}, []],
])('%s', (_, {pointerType, holdTime}, expected) => {
  const onSort = jest.fn();
  const card = renderCards(onSort);
  const fire = (type: string, clientX: number, clientY: number) => {
    // A plain `Event` has no pointer fields either. They are assigned to it.
    const details = {pointerType, clientX, clientY, button: 0, isPrimary: true};
    act(() => void card.dispatchEvent(Object.assign(new Event(type), details)));
  };
  fire('pointerdown', 50, 50);
  fire('pointermove', 53, 48);
  // 300 ms exceeds `HOLD_TIME` (250), so the hold completes. With 0 the next move, to y 80, comes
  // too early.
  act(() => jest.advanceTimersByTime(holdTime));
  for (const y of [80, 250, 450]) fire('pointermove', 50, y);
  fire('pointerup', 50, 450);
  expect(onSort.mock.calls).toEqual(expected);
});
