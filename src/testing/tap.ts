import {fireEvent} from '@testing-library/react-native';
import {StyleSheet, type ViewStyle} from 'react-native';
import type {ReactTestInstance} from 'react-test-renderer';

/** Presses an element as a finger would: nothing happens if another view covers it, unlike with `fireEvent.press`. */
export function tap(element: ReactTestInstance) {
  if (!isCovered(element)) fireEvent.press(element);
}

function isCovered(element: ReactTestInstance): boolean {
  const parent = findParentView(element);
  if (!parent) return false;
  const siblings = findChildViews(parent);
  return siblings.slice(siblings.indexOf(element) + 1).some(catchesAllTaps) || isCovered(parent);
}

/**
 * Returns whether a view fills its parent and receives the taps there. React Native removes views without visible
 * content from the native screen, so the view needs a background or `collapsable={false}`.
 */
function catchesAllTaps({props}: ReactTestInstance) {
  const {top, right, bottom, left, pointerEvents, backgroundColor} = StyleSheet.flatten<ViewStyle>([
    props.style,
  ]);
  const fillsParent = [top, right, bottom, left].every(edge => edge === 0);
  return fillsParent && pointerEvents !== 'box-none' && (props.collapsable === false || !!backgroundColor);
}

const isView = (element: ReactTestInstance) => typeof element.type === 'string';

const findParentView = ({parent}: ReactTestInstance): ReactTestInstance | null =>
  !parent || isView(parent) ? parent : findParentView(parent);

const findChildViews = (element: ReactTestInstance): ReactTestInstance[] =>
  element.children
    .filter(child => typeof child !== 'string')
    .flatMap(child => (isView(child) ? [child] : findChildViews(child)));
