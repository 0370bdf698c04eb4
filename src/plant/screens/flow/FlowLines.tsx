import {StyleSheet} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {scaleSize} from '@/theme/screen';
import type {FlowNode} from './flowNodes';
import type {FlowPath, Point} from './flowPath';
import {KNOWN_POWER_COLOR, UNKNOWN_POWER_COLOR} from './flowStyles';

export type FlowLine = {name: string; path: FlowPath; node: FlowNode};

/** The lines of the energy-flow diagram. Arrowheads show the direction of the power. */
export function FlowLines({lines}: {lines: FlowLine[]}) {
  // Some lines partly overlap. Draw those with a known power last, so that they are on top.
  const sortedLines = [...lines].sort((one, other) => Number(one.node.enable) - Number(other.node.enable));
  return (
    <Svg style={styles.layer}>
      {sortedLines.map(({name, path, node}) => (
        <Path
          key={name}
          d={path.d}
          stroke={node.enable ? KNOWN_POWER_COLOR : UNKNOWN_POWER_COLOR}
          strokeWidth={2}
          fill="none"
        />
      ))}
      {lines
        .filter(({node}) => node.flowStatus !== 'static')
        .map(line => (
          <Path
            key={line.name}
            d={buildArrowhead(line)}
            stroke={KNOWN_POWER_COLOR}
            strokeWidth={2}
            strokeLinejoin="round"
            fill={KNOWN_POWER_COLOR}
          />
        ))}
    </Svg>
  );
}

const LENGTH = scaleSize(6);
const GAP = 2;

/** Builds the SVG path of an arrowhead. It points into the inverter, or up to the node that receives the power. */
function buildArrowhead({path: {start, end}, node: {flowStatus}}: FlowLine): string {
  const isIntoInverter = flowStatus === 'forward';
  const direction = isIntoInverter ? {x: Math.sign(end.x - start.x), y: 0} : {x: 0, y: -1};
  const anchor = isIntoInverter ? end : start;
  // The arrowhead points at `anchor`. Returns a point at this distance behind it, shifted sideways by `aside`.
  const getPointBehindAnchor = (distance: number, aside = 0): Point => ({
    x: anchor.x - direction.x * distance + direction.y * aside,
    y: anchor.y - direction.y * distance + direction.x * aside,
  });
  const corners = [
    getPointBehindAnchor(GAP),
    getPointBehindAnchor(GAP + LENGTH, LENGTH / 2),
    getPointBehindAnchor(GAP + LENGTH, -LENGTH / 2),
  ];
  return `M${corners.map(({x, y}) => `${x} ${y}`).join('L')}Z`;
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, width: '100%', height: '100%', pointerEvents: 'none'},
});
