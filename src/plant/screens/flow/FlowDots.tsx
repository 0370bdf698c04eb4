import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';
import {flowStyles, TRAVEL_TIME, type FlowWay} from './flowStyles';

/**
 * Dots that move along the lines of the energy-flow diagram in a loop. All dots start and arrive at the same time. The
 * animation runs on the native side, so that busy JavaScript does not interrupt it.
 */
export function FlowDots({ways}: {ways: FlowWay[]}) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const travel = Animated.timing(progress, {
      toValue: 1,
      duration: TRAVEL_TIME,
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    });
    const loop = Animated.loop(travel);
    loop.start();
    return () => loop.stop();
  }, [progress]);

  return ways.map(({name, stops}) => {
    const inputRange = stops.map(({at}) => at);
    const along = (axis: 'x' | 'y') =>
      progress.interpolate({inputRange, outputRange: stops.map(stop => stop[axis])});
    const transform = [{translateX: along('x')}, {translateY: along('y')}];
    return <Animated.View key={name} style={[flowStyles.dot, {transform}]} />;
  });
}
