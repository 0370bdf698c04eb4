/*
 * Places the power, title and optional image of one node in a column centred on the node's
 * horizontal position. The fixed texts and sizes come from a table by node name, while the value,
 * unit and flow come from the caller. The whole column is a single element for screen readers,
 * whose label also tells the direction that is otherwise visible only in the line.
 */
import {Image, type ImageRequireSource, StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import batteryPicture from '@/resources/assets/flow_diagram_battery.png';
import gridPicture from '@/resources/assets/flow_diagram_grid.png';
import solarPicture from '@/resources/assets/flow_diagram_solar.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {flowNodeCentreX, type FlowNodeName} from './flowLayout';
import type {FlowNode, FlowStatus} from './flowNodes';

type LabelConfig = {
  title: MessageKey;
  /** The space between the text and the image. */
  space: number;
  /**
   * The sizes are unscaled; `FlowLabel` passes them through `scaleSize` when it renders the image.
   */
  picture?: {source: ImageRequireSource; width: number; height: number};
  /** The direction of the power for screen readers. On the screen, the line shows it. */
  statusTexts?: Partial<Record<FlowStatus, MessageKey>>;
};

/**
 * In the status texts, forward is power that comes from the node, such as purchase from the grid,
 * and reverse is power that goes to it, such as charging the battery.
 */
const labelConfigs: Record<FlowNodeName, LabelConfig> = {
  production: {
    title: 'meter_position_type_1',
    space: 16,
    picture: {source: solarPicture, width: 56, height: 27},
  },
  // Has no image, because `FlowDiagramCard` always shows the house.
  consumption: {title: 'meter_position_type_2', space: 90},
  battery: {
    title: 'meter_position_type_4',
    space: 16,
    picture: {source: batteryPicture, width: 34, height: 26},
    statusTexts: {forward: 'plant_battery_status_3', reverse: 'plant_battery_status_2'},
  },
  grid: {
    title: 'meter_position_type_3',
    space: 16,
    picture: {source: gridPicture, width: 32, height: 66},
    statusTexts: {
      forward: 'plant_grid_status_3',
      reverse: 'plant_detail_tab_overview_selling_electricity',
    },
  },
};

const WIDTH = 100;
/** Returns the width that a centred label can have before it exceeds the nearer edge of the screen. */
const getAvailableWidth = (name: FlowNodeName) =>
  2 * WINDOW_WIDTH * Math.min(flowNodeCentreX[name], 1 - flowNodeCentreX[name]);

/** The power and the title of a node in the energy-flow diagram, with its image below. */
export function FlowLabel({name, node}: {name: FlowNodeName; node: FlowNode}) {
  const {title, space, picture, statusTexts} = labelConfigs[name];
  const availableWidth = getAvailableWidth(name);
  // Near an edge, the column becomes narrower to stay centred and on the screen. With a window of
  // 400 and a centre at 0.1, 2 * 400 * 0.1 leaves 80 instead of 100, and the margin of -40 puts
  // the left edge at 0.
  const width = Math.min(WIDTH, availableWidth);
  // Undefined for a node without status texts and for a static flow, so the label for screen
  // readers then leaves out the direction.
  const statusText = statusTexts?.[node.flowStatus];
  // Only a missing value gives the placeholder. A value of 0 is a real reading and becomes, for
  // example, "0 kW".
  const power = node.value === undefined ? Constant.NO_DATA_SHOW : `${node.value} ${node.unit}`;
  return (
    <View
      accessible
      role="img"
      aria-label={[i18nt(title), statusText && i18nt(statusText), power].filter(Boolean).join(', ')}
      style={[styles.column, {left: `${flowNodeCentreX[name] * 100}%`, width, marginLeft: -width / 2}]}
    >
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
        style={[styles.title, {maxWidth: availableWidth - 2 * spacing.s4, marginBottom: scaleSize(space)}]}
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

/**
 * The column stands on the bottom of its parent, so the space below the title lifts the text. That
 * is how the consumption label, with a space of 90 and no image, clears the house.
 */
const styles = StyleSheet.create({
  column: {position: 'absolute', bottom: 0, alignItems: 'center'},
  title: {textAlign: 'center'},
});
