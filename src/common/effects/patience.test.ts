/*
 * Checks that patiently turns an error of its steps into a warning, so the calling saga goes on.
 */
import {startStore} from '@/testing/testStore';
import {patiently} from './patience';

test('a saga continues after its optional steps throw an error', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const continueFlow = jest.fn();
  function* flow() {
    yield* patiently(function* () {
      throw new Error('The storage is broken.');
    });
    continueFlow();
  }
  startStore({flow}).dispatch({type: 'flow'});
  // Waits until the pending promise callbacks have run.
  await new Promise(resolve => setTimeout(resolve));
  expect(continueFlow).toHaveBeenCalled();
  expect(warn).toHaveBeenCalled();
});
