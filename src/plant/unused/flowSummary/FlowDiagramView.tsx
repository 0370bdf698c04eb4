/** An energy-flow diagram for a card: places round the inverter, joined to it by dashed lines. */
import {Image, StyleSheet, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {FlowDots} from '@/plant/screens/flow/FlowDots';
import {reversed, type Stop} from '@/plant/screens/flow/flowPath';
import inverterPicture from '@/resources/assets/icon_flow_dc_ac.png';
import {ColorPalette} from '@/theme/palette';
import {useMotionReduced} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';
import type {FlowDiagramLegend} from './flowLegends';

type FlowDiagramViewProps = {width: number; height: number; legends: readonly FlowDiagramLegend[]};

const PICTURE = 64;
const INVERTER = {x: 0.5, y: 0.45};

export function FlowDiagramView({width, height, legends}: FlowDiagramViewProps) {
  const isMotionReduced = useMotionReduced();
  /** From the edge of the legend's picture to the edge of the inverter. */
  const stopsOf = ({x, y}: FlowDiagramLegend): Stop[] => {
    const way = {x: (INVERTER.x - x) * width, y: (INVERTER.y - y) * height};
    const margin = (PICTURE * 0.6) / Math.hypot(way.x, way.y);
    return [margin, 1 - margin].map((part, at) => ({
      at,
      x: x * width + way.x * part,
      y: y * height + way.y * part,
    }));
  };
  const lines = legends.map(legend => ({...legend, stops: stopsOf(legend)}));
  const ways = lines
    .filter(({node}) => node.flowStatus !== 'static')
    .map(({name, node, stops}) => ({
      name,
      stops: node.flowStatus === 'forward' ? stops : reversed(stops),
    }));

  return (
    <View style={{width, height}}>
      <Svg width={width} height={height} style={styles.lines}>
        {lines.map(({name, node, stops}) => (
          <Path
            key={name}
            d={`M${stops.map(({x, y}) => `${x} ${y}`).join('L')}`}
            stroke={node.enable ? ColorPalette.textLabelColor : ColorPalette.divideLine}
            strokeWidth={2}
            strokeDasharray="4 4"
          />
        ))}
      </Svg>
      {!isMotionReduced && <FlowDots ways={ways} />}
      <Image
        source={inverterPicture}
        style={[styles.picture, placeAt(INVERTER.x * width, INVERTER.y * height)]}
      />
      {legends.map(({name, title, picture, x, y, node, charge}) => (
        <View key={name} style={[styles.legend, placeAt(x * width - PICTURE / 2, y * height)]}>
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

const placeAt = (x: number, y: number) =>
  ({position: 'absolute', left: x - PICTURE / 2, top: y - PICTURE / 2}) as const;

const styles = StyleSheet.create({
  lines: {position: 'absolute'},
  legend: {width: 2 * PICTURE, alignItems: 'center'},
  picture: {width: PICTURE, height: PICTURE},
  // The lines end behind it.
  text: {backgroundColor: ColorPalette.white},
});
