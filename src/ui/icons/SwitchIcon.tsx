import Svg, {Circle, Rect} from 'react-native-svg';

type DrawingProps = {size: number; color: string};

/** A switch drawn as an icon: a filled track with a white knob, which is on the right if the switch is on. */
function SwitchIcon({size, color, isOn}: DrawingProps & {isOn: boolean}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Rect x={1} y={5.5} width={22} height={13} rx={6.5} fill={color} fillOpacity={isOn ? 1 : 0.45} />
      <Circle cx={isOn ? 16.5 : 7.5} cy={12} r={5} fill="#FFFFFF" />
    </Svg>
  );
}

export const SwitchOnIcon = (props: DrawingProps) => <SwitchIcon {...props} isOn />;
export const SwitchOffIcon = (props: DrawingProps) => <SwitchIcon {...props} isOn={false} />;
