/**
 * The same in a browser. The drawing consists of many components, and long lists show the same few over and
 * over, so only the first of its kind is drawn; the others are copies of what the browser made of it.
 */
import {useLayoutEffect, useRef, useState} from 'react';
import {View} from 'react-native';
import type {DrawingFrameProps} from './DrawingFrame';

const drawn = new Map<string, Node>();

/** `drawingKey` must stay the same for as long as the frame is there. */
export function DrawingFrame({drawingKey, children, ...view}: DrawingFrameProps) {
  const frame = useRef<View>(null);
  const [original] = useState(() => drawn.get(drawingKey));

  useLayoutEffect(() => {
    const element = frame.current as unknown as Element;
    if (original) element.replaceChildren(original.cloneNode(true));
    else if (element.firstChild) drawn.set(drawingKey, element.firstChild.cloneNode(true));
  }, [original, drawingKey]);

  return (
    <View ref={frame} {...view}>
      {original ? null : children}
    </View>
  );
}
