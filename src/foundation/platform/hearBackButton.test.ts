import {navigationRef} from '@/foundation/holders/navigation';
import {addBackListener, pressBack} from './backButton';
import {hearBackButton} from './hearBackButton.web';

test("the page's back button asks the latest listener first and then goes back one screen", () => {
  let press = () => {};
  const pushState = jest.fn();
  const goBack = jest.fn();
  Object.assign(window, {
    history: {pushState},
    addEventListener: (_: string, listener: () => void) => (press = listener),
    removeEventListener: () => (press = () => {}),
  });
  navigationRef.current = {canGoBack: () => true, goBack} as unknown as typeof navigationRef.current;

  const end = hearBackButton(pressBack);
  const page = jest.fn(() => false);
  addBackListener(page);
  const removeDialog = addBackListener(() => true);
  press();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([0, 0]);

  removeDialog();
  press();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 1]);
  // Each time the application stays, it has to be ready for the next press.
  expect(pushState).toHaveBeenCalledTimes(3);

  end();
  press();
  expect(goBack).toHaveBeenCalledTimes(1);
});
