import {navigationRef} from '@/foundation/holders/navigation';
import {addBackButtonListener, handleBackPress} from './backButton';
import {listenToBackButton} from './listenToBackButton.web';

test("the browser's back button calls the latest listener first, and goes back one screen if none handles it", () => {
  let press = () => {};
  const pushState = jest.fn();
  const goBack = jest.fn();
  Object.assign(window, {
    history: {pushState},
    addEventListener: (_: string, listener: () => void) => (press = listener),
    removeEventListener: () => (press = () => {}),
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
  // The extra history entry is added at the start, and again after each press.
  expect(pushState).toHaveBeenCalledTimes(3);

  end();
  press();
  expect(goBack).toHaveBeenCalledTimes(1);
});
