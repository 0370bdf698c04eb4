import {startStore} from '@/testing/testStore';
import {patiently} from './patience';

test('steps that a flow can do without do not end it when they fail', async () => {
  const report = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const goOn = jest.fn();
  function* flow() {
    yield* patiently(function* () {
      throw new Error('The storage is broken.');
    });
    goOn();
  }
  startStore({flow}).dispatch({type: 'flow'});
  await new Promise(resolve => setTimeout(resolve));
  expect(goOn).toHaveBeenCalled();
  expect(report).toHaveBeenCalled();
});
