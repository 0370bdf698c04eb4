import {navigationRef} from '@/foundation/holders/navigation';
import {addBackListener} from './backButton.web';

test("the page's back button asks the latest listener first and then goes back one screen", () => {
  let pressBack = () => {};
  const pushState = jest.fn();
  const goBack = jest.fn();
  Object.assign(window, {
    history: {pushState},
    addEventListener: (_: string, listener: () => void) => (pressBack = listener),
    removeEventListener: () => (pressBack = () => {}),
  });
  navigationRef.current = {canGoBack: () => true, goBack} as unknown as typeof navigationRef.current;

  const page = jest.fn(() => false);
  const removePage = addBackListener(page);
  const removeDialog = addBackListener(() => true);
  pressBack();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([0, 0]);

  removeDialog();
  pressBack();
  expect([page.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 1]);
  // Each time the application stays, it has to be ready for the next press.
  expect(pushState).toHaveBeenCalledTimes(3);

  removePage();
  pressBack();
  expect(goBack).toHaveBeenCalledTimes(1);
});
