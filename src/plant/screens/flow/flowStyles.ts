/** Styles of the energy-flow diagram for all platforms. */
import {StyleSheet} from 'react-native';
import type {DotKeyframe} from './flowPath';

export type DotTrack = {name: string; keyframes: DotKeyframe[]};

/** The colour of lines whose power is known, and of the moving dots. */
export const KNOWN_POWER_COLOR = '#32C453';
export const UNKNOWN_POWER_COLOR = '#BABABA';

/** Milliseconds that a dot needs from one end of its line to the other. */
export const DOT_TRAVEL_DURATION = 3000;

const DOT_RADIUS = 4;

export const flowStyles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -DOT_RADIUS,
    left: -DOT_RADIUS,
    width: 2 * DOT_RADIUS,
    height: 2 * DOT_RADIUS,
    borderRadius: DOT_RADIUS,
    backgroundColor: KNOWN_POWER_COLOR,
    boxShadow: `0px 0px 0px 3px ${KNOWN_POWER_COLOR}33`,
  },
});
