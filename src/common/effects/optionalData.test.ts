/*
 * Checks that an error in the optional steps ends as a warning and does not reach the calling
 * saga.
 */
import {createTestStore} from '@/testing/testStore';
import {runOptionalSteps} from './optionalData';

test('a saga continues after its optional steps throw an error', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const continueFlow = jest.fn();
  function* flow() {
    yield* runOptionalSteps(function* () {
      throw new Error('The storage is broken.');
    });
    continueFlow();
  }
  createTestStore({flow}).dispatch({type: 'flow'});
  // Gives the pending promise callbacks time to run.
  await new Promise(resolve => setTimeout(resolve));
  expect(continueFlow).toHaveBeenCalled();
  expect(warn).toHaveBeenCalled();
});
