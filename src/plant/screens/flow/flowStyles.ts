/** What the lines of the energy-flow picture and the dots on them share on every platform. */
import {StyleSheet} from 'react-native';
import type {Stop} from './flowPath';

export type FlowWay = {name: string; stops: Stop[]};

export const FLOWING = '#32C453';
export const UNKNOWN = '#BABABA';

/** From one end of a line to the other. */
export const TRAVEL_TIME = 3000;

const RADIUS = 4;

export const flowStyles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -RADIUS,
    left: -RADIUS,
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    borderRadius: RADIUS,
    backgroundColor: FLOWING,
    boxShadow: `0px 0px 0px 3px ${FLOWING}33`,
  },
});
