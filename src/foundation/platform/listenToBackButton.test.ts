import {navigationRef} from '@/foundation/holders/navigation';
import {addBackButtonListener, handleBackPress} from './backButton';
import {listenToBackButton} from './listenToBackButton.web';

test("the browser's back button calls the latest listener first, and goes back one screen if none handles it", () => {
  let listener: ((event: {state: number}) => void) | undefined;
  const press = () => listener?.({state: 2});
  const pushState = jest.fn();
  const goBack = jest.fn();
  Object.assign(window, {
    history: {pushState},
    addEventListener: (_: string, added: typeof listener) => (listener = added),
    removeEventListener: () => (listener = undefined),
  });
  navigationRef.current = {canGoBack: () => true, goBack} as unknown as typeof navigationRef.current;

  const end = listenToBackButton(handleBackPress);
  const page = jest.fn(() => false);
  addBackButtonListener(page);
  const removeDialog = addBackButtonListener(() => true);
  press();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([0, 0]);

  removeDialog();
  press();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 1]);
  // There are three extra history entries. Each press removes one, which is then added again.
  expect(pushState.mock.calls.map(([entry]) => entry)).toEqual([1, 2, 3, 3, 3]);

  end();
  press();
  expect(goBack).toHaveBeenCalledTimes(1);
});
