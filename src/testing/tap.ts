/** A finger on the phone's screen: it meets what lies on top, whatever it was meant for. */
import {fireEvent} from '@testing-library/react-native';
import {StyleSheet, type ViewStyle} from 'react-native';
import type {ReactTestInstance} from 'react-test-renderer';

export function tap(element: ReactTestInstance) {
  if (!isCovered(element)) fireEvent.press(element);
}

function isCovered(element: ReactTestInstance): boolean {
  const parent = parentView(element);
  if (!parent) return false;
  const siblings = viewsIn(parent);
  return siblings.slice(siblings.indexOf(element) + 1).some(takesAllTaps) || isCovered(parent);
}

/** A phone leaves out views that draw nothing, unless they are kept. */
function takesAllTaps({props}: ReactTestInstance) {
  const {top, right, bottom, left, pointerEvents, backgroundColor} = StyleSheet.flatten<ViewStyle>([
    props.style,
  ]);
  const isEverywhere = [top, right, bottom, left].every(edge => edge === 0);
  return isEverywhere && pointerEvents !== 'box-none' && (props.collapsable === false || !!backgroundColor);
}

const isView = (element: ReactTestInstance) => typeof element.type === 'string';

const parentView = ({parent}: ReactTestInstance): ReactTestInstance | null =>
  !parent || isView(parent) ? parent : parentView(parent);

const viewsIn = (element: ReactTestInstance): ReactTestInstance[] =>
  element.children
    .filter(child => typeof child !== 'string')
    .flatMap(child => (isView(child) ? [child] : viewsIn(child)));
