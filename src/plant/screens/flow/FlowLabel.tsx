/** What one place of the energy-flow picture takes or gives, above its picture. */
import {Image, StyleSheet, View, type ImageRequireSource} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import batteryPicture from '@/resources/assets/flow_diagram_battery.png';
import gridPicture from '@/resources/assets/flow_diagram_grid.png';
import solarPicture from '@/resources/assets/flow_diagram_solar.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {columns, type FlowNodeName} from './flowLayout';
import type {FlowNode} from './flowNodes';

type Place = {
  title: MessageKey;
  /** Between the text and what stands below it. */
  space: number;
  picture?: {source: ImageRequireSource; width: number; height: number};
};

const places: Record<FlowNodeName, Place> = {
  production: {
    title: 'meter_position_type_1',
    space: 16,
    picture: {source: solarPicture, width: 56, height: 27},
  },
  // The house is always there.
  consumption: {title: 'meter_position_type_2', space: 90},
  battery: {
    title: 'meter_position_type_4',
    space: 16,
    picture: {source: batteryPicture, width: 34, height: 26},
  },
  grid: {title: 'meter_position_type_3', space: 16, picture: {source: gridPicture, width: 32, height: 66}},
};

/** Beside the edges of the screen there is less room. */
const widthOf = (name: FlowNodeName) =>
  Math.min(100, 2 * WINDOW_WIDTH * Math.min(columns[name], 1 - columns[name]));

export function FlowLabel({name, node}: {name: FlowNodeName; node: FlowNode}) {
  const {title, space, picture} = places[name];
  const width = widthOf(name);
  return (
    <View style={[styles.column, {left: `${columns[name] * 100}%`, width, marginLeft: -width / 2}]}>
      <SubText t16 bold color={ColorPalette.f101010} numberOfLines={1}>
        {node.value ?? Constant.NO_DATA_SHOW}
        {node.value !== undefined && (
          <SubText t12 bold color={ColorPalette.f333333}>
            {` ${node.unit}`}
          </SubText>
        )}
      </SubText>
      <SubText
        t12
        color={ColorPalette.f3E3E3E}
        numberOfLines={2}
        style={[styles.title, {marginBottom: scaleSize(space)}]}
      >
        {i18nt(title)}
      </SubText>
      {picture && (
        <Image
          source={picture.source}
          style={{width: scaleSize(picture.width), height: scaleSize(picture.height)}}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {position: 'absolute', bottom: 0, alignItems: 'center'},
  title: {textAlign: 'center'},
});
