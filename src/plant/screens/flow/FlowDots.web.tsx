/** Dots that run along the lines of the energy-flow picture without end, in step. No script moves them. */
import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {flowStyles, TRAVEL_TIME, type FlowWay} from './flowStyles';

export const FlowDots = ({ways}: {ways: FlowWay[]}) =>
  ways.map(({name, stops}) => <FlowDot key={name} stops={stops} />);

function FlowDot({stops}: Pick<FlowWay, 'stops'>) {
  const dot = useRef<View>(null);
  useLayoutEffect(() => {
    const frames = stops.map(({at, x, y}) => ({offset: at, transform: `translate(${x}px, ${y}px)`}));
    const element = dot.current as unknown as HTMLElement;
    const run = element.animate(frames, {duration: TRAVEL_TIME, iterations: Infinity});
    // The beginning of the page, for all of them.
    run.startTime = 0;
    return () => run.cancel();
  }, [stops]);
  return <View ref={dot} style={flowStyles.dot} />;
}
