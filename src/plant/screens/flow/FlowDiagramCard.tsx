/*
 * Draws the diagram in layers from one layout: the scene with the labels above the ground line,
 * the wiring below it, then the inverter, the lines and the dots on top. The width and height
 * determine the layout, and the nodes determine which lines exist and which way their dots run.
 * Labels, lines and dots all start from the same list of nodes, so they match.
 */
import {Image, StyleSheet, View} from 'react-native';
import wiringPicture from '@/resources/assets/flow_diagram_background_down.png';
import groundPicture from '@/resources/assets/flow_diagram_background_up.png';
import darkHousePicture from '@/resources/assets/flow_diagram_house_off.png';
import litHousePicture from '@/resources/assets/flow_diagram_house_on.png';
import inverterPicture from '@/resources/assets/flow_diagram_inverter_on.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useReducedMotion} from '@/ui/motion';
import {FlowDots} from './FlowDots';
import {FlowLabel} from './FlowLabel';
import {FlowLines} from './FlowLines';
import {flowNodeCentreX, type FlowNodeName, getFlowLayout, INVERTER_SIZE} from './flowLayout';
import type {FlowNodes} from './flowNodes';
import {reverseKeyframes} from './flowPath';

type FlowDiagramCardProps = FlowNodes & {width: number; height: number};

/**
 * The cast is needed because `Object.keys` returns plain strings.
 */
const nodeNames = Object.keys(flowNodeCentreX) as FlowNodeName[];

/**
 * The energy-flow diagram: solar panels, house, battery and grid, connected to the inverter by lines. Dots move along
 * the lines in the direction of the power.
 */
export function FlowDiagramCard({width, height, ...nodes}: FlowDiagramCardProps) {
  const isMotionReduced = useReducedMotion();
  const {ground, inverter, paths} = getFlowLayout(width, height);
  // A node without data is dropped here, and with it its label, line and dot.
  const lines = nodeNames.flatMap(name => {
    const node = nodes[name];
    return node ? {name, node, path: paths[name]} : [];
  });
  // A static node keeps its line but gets no dot. The path is stored for the forward direction, so
  // the reverse flow runs through the same keyframes backwards.
  const tracks = lines
    .filter(({node}) => node.flowStatus !== 'static')
    .map(({name, node, path}) => ({
      name,
      keyframes: node.flowStatus === 'forward' ? path.keyframes : reverseKeyframes(path.keyframes),
    }));
  // Reverse means that power flows from the inverter to the node, as with a charging battery. The
  // house is therefore lit while it consumes power.
  const isHouseLit = nodes.consumption?.flowStatus === 'reverse';

  return (
    <View style={[styles.card, {width, height}]}>
      <View style={{height: ground}}>
        <Image source={groundPicture} resizeMode="stretch" style={styles.ground} />
        <Image source={isHouseLit ? litHousePicture : darkHousePicture} style={styles.house} />
        {lines.map(({name, node}) => (
          <FlowLabel key={name} name={name} node={node} />
        ))}
      </View>
      <Image
        source={wiringPicture}
        resizeMode="stretch"
        style={[styles.ground, {top: ground, height: height - ground}]}
      />
      <Image source={inverterPicture} style={[styles.inverter, {left: inverter.x, top: inverter.y}]} />
      <FlowLines lines={lines} />
      {!isMotionReduced && <FlowDots tracks={tracks} />}
    </View>
  );
}

/**
 * Used twice, as the width and, halved, as the negative margin that centres the house on its node.
 * A width of 132 gives a margin of -66.
 */
const HOUSE_WIDTH = scaleSize(132);

const styles = StyleSheet.create({
  card: {overflow: 'hidden', backgroundColor: ColorPalette.white},
  ground: {position: 'absolute', width: '100%', height: '100%'},
  house: {
    position: 'absolute',
    bottom: 0,
    left: `${flowNodeCentreX.consumption * 100}%`,
    width: HOUSE_WIDTH,
    height: scaleSize(76),
    marginLeft: -HOUSE_WIDTH / 2,
  },
  inverter: {position: 'absolute', width: INVERTER_SIZE, height: INVERTER_SIZE},
});
