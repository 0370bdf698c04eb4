/** Styles of the energy-flow diagram for all platforms. */
import {StyleSheet} from 'react-native';
import type {Stop} from './flowPath';

export type FlowWay = {name: string; stops: Stop[]};

/** The colour of dots, and of lines with a known power. */
export const FLOWING = '#32C453';
/** The colour of lines with an unknown power. */
export const UNKNOWN = '#BABABA';

/** Milliseconds that a dot needs from one end of its line to the other. */
export const TRAVEL_TIME = 3000;

const DOT_RADIUS = 4;

export const flowStyles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -DOT_RADIUS,
    left: -DOT_RADIUS,
    width: 2 * DOT_RADIUS,
    height: 2 * DOT_RADIUS,
    borderRadius: DOT_RADIUS,
    backgroundColor: FLOWING,
    boxShadow: `0px 0px 0px 3px ${FLOWING}33`,
  },
});
