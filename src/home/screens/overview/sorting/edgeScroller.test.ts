import {createEdgeScroller} from './edgeScroller';

jest.useFakeTimers();

/** Returns how far the page scrolls in one second while an item is dragged at its lower edge. */
function getScrolledDistance(framesPerSecond: number) {
  jest
    .spyOn(globalThis, 'requestAnimationFrame')
    .mockImplementation(callback => Number(setTimeout(callback, 1000 / framesPerSecond)));
  const scroller = createEdgeScroller();
  scroller.updatePageMeasures({height: 500, contentHeight: 5000});
  scroller.start({scrollTo: () => undefined, onScroll: () => undefined});
  scroller.updateSpeed(500);
  jest.advanceTimersByTime(1000);
  return scroller.getOffset();
}

test('a page scrolls equally fast on screens with 50 and 100 frames per second', () => {
  const distance = getScrolledDistance(50);
  expect(distance).toBeGreaterThan(500);
  expect(getScrolledDistance(100)).toBeCloseTo(distance);
});
