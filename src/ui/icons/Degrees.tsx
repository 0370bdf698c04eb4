/** The signs of the two units for temperatures, drawn like the icons around them. */
import Svg, {Circle, Path} from 'react-native-svg';
import type {DrawingProps} from './drawingProps';

const Degrees = ({letter, size, color, ...look}: DrawingProps & {letter: string}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" stroke={color} strokeLinecap="round" {...look}>
    <Circle cx={5} cy={7} r={2.25} />
    <Path strokeLinejoin="round" d={letter} />
  </Svg>
);

export const DegreesCelsius = (drawing: DrawingProps) => (
  <Degrees {...drawing} letter="M20.5 8.5a6 6 0 1 0 0 7.5" />
);
export const DegreesFahrenheit = (drawing: DrawingProps) => (
  <Degrees {...drawing} letter="M11.5 18.5V6H20M11.5 12H18" />
);
