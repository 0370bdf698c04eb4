/** Three bars without axes, so that all of it can be filled. */
import Svg, {Rect} from 'react-native-svg';
import type {DrawingProps} from './drawingProps';

export const BarChart = ({size, color, ...look}: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" stroke={color} {...look}>
    <Rect x={3} y={12} width={4.5} height={9} rx={1} />
    <Rect x={9.75} y={3} width={4.5} height={18} rx={1} />
    <Rect x={16.5} y={8} width={4.5} height={13} rx={1} />
  </Svg>
);
