/*
 * Draws the inverter picture with the nodes of a plant around it, dashed lines between them and
 * dots that move along the lines in the direction of the energy. Node positions are fractions of
 * the width and height, and `createKeyframes` turns them into the two end points of a line. The
 * same end points serve for the static SVG path and for the moving dots, so the dots stay on their
 * line.
 */
import {Image, StyleSheet, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {FlowDots} from '@/plant/screens/flow/FlowDots';
import {type DotKeyframe, reverseKeyframes} from '@/plant/screens/flow/flowPath';
import inverterPicture from '@/resources/assets/icon_flow_dc_ac.png';
import {ColorPalette} from '@/theme/palette';
import {useReducedMotion} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';
import type {FlowDiagramLegend} from './flowLegends';

type FlowDiagramViewProps = {width: number; height: number; legends: readonly FlowDiagramLegend[]};

/**
 * The side length of the square pictures, in layout units. It is not scaled with the screen.
 */
const PICTURE = 64;
/**
 * Fractions of the width and height, like the `x` and `y` of the legends.
 */
const INVERTER = {x: 0.5, y: 0.45};

/** An energy-flow diagram with the nodes around the inverter, connected to it by dashed lines. */
export function FlowDiagramView({width, height, legends}: FlowDiagramViewProps) {
  const isMotionReduced = useReducedMotion();
  /** Returns the ends of a line, at the edge of the image of the node and at the edge of the inverter. */
  const createKeyframes = ({x, y}: FlowDiagramLegend): DotKeyframe[] => {
    // The vector from the node to the inverter, in layout units.
    const distance = {x: (INVERTER.x - x) * width, y: (INVERTER.y - y) * height};
    // The fraction of the line to leave out at each end, so that it stops 38.4 units from both
    // centres, just outside the half picture of 32. For a distance of 192 the margin is 0.2, and
    // the line runs from 0.2 to 0.8. Nodes must be more than 76.8 units from the inverter, or the
    // two ends would change places.
    const margin = (PICTURE * 0.6) / Math.hypot(distance.x, distance.y);
    return [margin, 1 - margin].map((part, at) => ({
      at,
      x: x * width + distance.x * part,
      y: y * height + distance.y * part,
    }));
  };
  const lines = legends.map(legend => ({...legend, keyframes: createKeyframes(legend)}));
  // Keyframes run from the node to the inverter, which is the "forward" direction. Any other
  // status except "static" reverses them, and a static node has a line but no dots.
  const tracks = lines
    .filter(({node}) => node.flowStatus !== 'static')
    .map(({name, node, keyframes}) => ({
      name,
      keyframes: node.flowStatus === 'forward' ? keyframes : reverseKeyframes(keyframes),
    }));

  // Later children are painted over earlier ones, so the lines and dots must come before the
  // pictures and texts. The dots are left out entirely if the user prefers reduced motion.
  return (
    <View style={{width, height}}>
      <Svg width={width} height={height} style={styles.lines}>
        {lines.map(({name, node, keyframes}) => (
          <Path
            key={name}
            d={`M${keyframes.map(({x, y}) => `${x} ${y}`).join('L')}`}
            stroke={node.enable ? ColorPalette.textLabelColor : ColorPalette.divideLine}
            strokeWidth={2}
            strokeDasharray="4 4"
          />
        ))}
      </Svg>
      {!isMotionReduced && <FlowDots tracks={tracks} />}
      <Image
        source={inverterPicture}
        style={[styles.picture, getPositionStyle(INVERTER.x * width, INVERTER.y * height)]}
      />
      {legends.map(({name, title, picture, x, y, node, charge}) => (
        <View key={name} style={[styles.legend, getPositionStyle(x * width - PICTURE / 2, y * height)]}>
          <Image source={picture} style={styles.picture} />
          <SubText t12 numberOfLines={1} style={styles.text}>
            {i18nt(title)}
          </SubText>
          <SubText t14 bold numberOfLines={1} style={styles.text}>
            {node.value === undefined ? Constant.NO_DATA_SHOW : `${node.value} ${node.unit}`}
          </SubText>
          {Boolean(charge) && <SubText t12>{charge}</SubText>}
        </View>
      ))}
    </View>
  );
}

/**
 * Centres a picture on the given point. A legend is twice as wide as a picture, so its caller
 * subtracts another half picture: for a node at 100, `left` is 100 - 32 - 32 = 36, and the block
 * of 128 is centred on 100.
 */
const getPositionStyle = (x: number, y: number) =>
  ({position: 'absolute', left: x - PICTURE / 2, top: y - PICTURE / 2}) as const;

const styles = StyleSheet.create({
  lines: {position: 'absolute'},
  legend: {width: 2 * PICTURE, alignItems: 'center'},
  picture: {width: PICTURE, height: PICTURE},
  // Hides the part of the line that is behind the text.
  text: {backgroundColor: ColorPalette.white},
});
