/*
 * Makes a page fail on its first rendering, then checks both ways out of the error page: going
 * back and trying again.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {ScreenErrorBoundary} from './ScreenErrorBoundary';

test('a screen that throws an error shows a back button, and renders again after a retry', () => {
  // React logs caught rendering errors with `console.error`, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let record: {name: string} | null = null;
  const Page = () => <Text>{record!.name}</Text>;
  const goBack = jest.fn();
  render(
    <ScreenErrorBoundary navigation={{canGoBack: () => true, goBack}}>
      <Page />
    </ScreenErrorBoundary>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  expect(goBack).toHaveBeenCalled();

  // Must happen before the retry, or `Page` would throw again.
  record = {name: 'Plant'};
  fireEvent.press(screen.getByText('Loading failed. Click to try again'));
  expect(screen.getByText('Plant')).toBeTruthy();
});
