/*
 * Checks that `whileOpen` hands an answer on only if the plant open at the request is still open
 * when it arrives.
 */
import {startStore} from '@/testing/testStore';
import {openPlant, whileOpen} from './whileOpen';

test.each([
  ['the plant is still open', 7, ['answer', 'end']],
  ['another plant has been opened', 8, ['end']],
])('an answer that comes when %s', async (_, openedMeanwhile, expected) => {
  const heard: string[] = [];
  let arrive = () => {};
  const store = startStore({
    LOAD: function* () {
      try {
        const answer = yield* whileOpen(
          openPlant,
          () => new Promise<string>(resolve => (arrive = () => resolve('answer'))),
        );
        heard.push(answer);
      } finally {
        heard.push('end');
      }
    },
  });
  store.dispatch({type: 'openPlantDetail', payload: 7});
  store.dispatch({type: 'LOAD'});
  await Promise.resolve();
  // Opening 7 again leaves the compared id equal, so the answer is kept. With 8 the run is
  // cancelled, and only its `finally` block is heard.
  store.dispatch({type: 'openPlantDetail', payload: openedMeanwhile});
  arrive();
  await new Promise(resolve => setTimeout(resolve));
  expect(heard).toEqual(expected);
});
