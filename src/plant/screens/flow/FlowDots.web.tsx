import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {DOT_TRAVEL_DURATION, type DotTrack, flowStyles} from './flowStyles';

/**
 * Dots that move along the lines of the energy-flow diagram in a loop. All dots start and arrive at the same time. The
 * browser runs the animation, so that busy JavaScript does not interrupt it.
 */
export const FlowDots = ({tracks}: {tracks: DotTrack[]}) =>
  tracks.map(({name, keyframes}) => <FlowDot key={name} keyframes={keyframes} />);

function FlowDot({keyframes}: Pick<DotTrack, 'keyframes'>) {
  const dot = useRef<View>(null);
  useLayoutEffect(() => {
    const frames = keyframes.map(({at, x, y}) => ({offset: at, transform: `translate(${x}px, ${y}px)`}));
    const element = dot.current as unknown as HTMLElement;
    const run = element.animate(frames, {duration: DOT_TRAVEL_DURATION, iterations: Infinity});
    // A common start time keeps all dots synchronised.
    run.startTime = 0;
    return () => run.cancel();
  }, [keyframes]);
  return <View ref={dot} style={flowStyles.dot} />;
}
