/** The lines of the energy-flow picture, with an arrowhead where power arrives. */
import {StyleSheet} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {scaleSize} from '@/theme/screen';
import type {FlowNode} from './flowNodes';
import type {FlowPath, Point} from './flowPath';
import {FLOWING, UNKNOWN} from './flowStyles';

export type FlowLine = {name: string; path: FlowPath; node: FlowNode};

export function FlowLines({lines}: {lines: FlowLine[]}) {
  // Lines share a part of their way, where those that carry power lie on top.
  const inOrder = [...lines].sort((one, other) => Number(one.node.enable) - Number(other.node.enable));
  return (
    <Svg style={styles.layer}>
      {inOrder.map(({name, path, node}) => (
        <Path key={name} d={path.d} stroke={node.enable ? FLOWING : UNKNOWN} strokeWidth={2} fill="none" />
      ))}
      {lines
        .filter(({node}) => node.flowStatus !== 'static')
        .map(line => (
          <Path
            key={line.name}
            d={arrowheadOf(line)}
            stroke={FLOWING}
            strokeWidth={2}
            strokeLinejoin="round"
            fill={FLOWING}
          />
        ))}
    </Svg>
  );
}

const LENGTH = scaleSize(6);
const GAP = 2;

/** Into the inverter from either side, or up into what the power goes to. */
function arrowheadOf({path: {start, end}, node: {flowStatus}}: FlowLine): string {
  const isIntoInverter = flowStatus === 'forward';
  const direction = isIntoInverter ? {x: Math.sign(end.x - start.x), y: 0} : {x: 0, y: -1};
  const anchor = isIntoInverter ? end : start;
  const behind = (distance: number, aside = 0): Point => ({
    x: anchor.x - direction.x * distance + direction.y * aside,
    y: anchor.y - direction.y * distance + direction.x * aside,
  });
  const corners = [behind(GAP), behind(GAP + LENGTH, LENGTH / 2), behind(GAP + LENGTH, -LENGTH / 2)];
  return `M${corners.map(({x, y}) => `${x} ${y}`).join('L')}Z`;
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, width: '100%', height: '100%', pointerEvents: 'none'},
});
