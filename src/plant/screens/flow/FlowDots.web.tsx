import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {flowStyles, TRAVEL_TIME, type FlowWay} from './flowStyles';

/**
 * Dots that move along the lines of the energy-flow diagram in a loop. All dots start and arrive at the same time. The
 * browser runs the animation, so that busy JavaScript does not interrupt it.
 */
export const FlowDots = ({ways}: {ways: FlowWay[]}) =>
  ways.map(({name, stops}) => <FlowDot key={name} stops={stops} />);

function FlowDot({stops}: Pick<FlowWay, 'stops'>) {
  const dot = useRef<View>(null);
  useLayoutEffect(() => {
    const frames = stops.map(({at, x, y}) => ({offset: at, transform: `translate(${x}px, ${y}px)`}));
    const element = dot.current as unknown as HTMLElement;
    const run = element.animate(frames, {duration: TRAVEL_TIME, iterations: Infinity});
    // A common start time keeps all dots synchronised.
    run.startTime = 0;
    return () => run.cancel();
  }, [stops]);
  return <View ref={dot} style={flowStyles.dot} />;
}
