import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';
import {DOT_TRAVEL_DURATION, type DotTrack, flowStyles} from './flowStyles';

/**
 * Dots that move along the lines of the energy-flow diagram in a loop. All dots start and arrive at the same time. The
 * animation runs on the native side, so that busy JavaScript does not interrupt it.
 */
export function FlowDots({tracks}: {tracks: DotTrack[]}) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const travel = Animated.timing(progress, {
      toValue: 1,
      duration: DOT_TRAVEL_DURATION,
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    });
    const loop = Animated.loop(travel);
    loop.start();
    return () => loop.stop();
  }, [progress]);

  return tracks.map(({name, keyframes}) => {
    const inputRange = keyframes.map(({at}) => at);
    const along = (axis: 'x' | 'y') =>
      progress.interpolate({inputRange, outputRange: keyframes.map(stop => stop[axis])});
    const transform = [{translateX: along('x')}, {translateY: along('y')}];
    return <Animated.View key={name} style={[flowStyles.dot, {transform}]} />;
  });
}
