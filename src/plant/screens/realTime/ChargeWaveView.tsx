import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {ColorPalette} from '@/theme/palette';
import {useReducedMotion} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';
import {buildWavePath, GAUGE_MARGIN} from './chargeWave';

type ChargeWaveViewProps = {
  /** The percentage, as a number or formatted text. */
  powerPercent: number | string;
  size: number;
};

/** The second wave is drawn in front of the first one and moves faster. */
const waves = [
  {factor: 1.5, speed: 2.5, color: ColorPalette.wave_wave_color_1},
  {factor: 1.3, speed: 3.25, color: ColorPalette.wave_wave_slow_color_1},
];

/** A round gauge that shows a percentage as the level of a moving liquid. */
export function ChargeWaveView({powerPercent, size}: ChargeWaveViewProps) {
  const seconds = useElapsedSeconds();
  const [centre, radius] = [size / 2, size / 2 - GAUGE_MARGIN];
  return (
    <View style={{width: size, height: size}}>
      <Svg width={size} height={size}>
        <Circle
          cx={centre}
          cy={centre}
          r={radius + 5}
          fill="none"
          stroke={ColorPalette.wave_stroke_color}
          strokeWidth={1.5}
        />
        <Circle cx={centre} cy={centre} r={radius} fill={ColorPalette.wave_bg_color} />
        {waves.map(({factor, speed, color}) => (
          <Path
            key={color}
            d={buildWavePath({size, percent: Number(powerPercent), phase: speed * seconds, factor})}
            fill={color}
          />
        ))}
      </Svg>
      <View style={styles.middle}>
        <SubText t16 bold color={ColorPalette.wave_text_color}>
          {`${powerPercent}%`}
        </SubText>
      </View>
    </View>
  );
}

/** Returns the seconds since the start of the animation. Does not change while the system asks for reduced motion. */
function useElapsedSeconds(): number {
  const isMotionReduced = useReducedMotion();
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (isMotionReduced) return;
    let frame: number;
    let startTime: number | undefined;
    const draw = (now: number) => {
      if (startTime === undefined) startTime = now;
      setSeconds((now - startTime) / 1000);
      frame = requestAnimationFrame(draw);
    };
    frame = requestAnimationFrame(draw);
    return () => cancelAnimationFrame(frame);
  }, [isMotionReduced]);
  return seconds;
}

const styles = StyleSheet.create({
  middle: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
