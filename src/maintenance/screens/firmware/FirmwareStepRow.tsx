import {ActivityIndicator, StyleSheet, View} from 'react-native';
import type {FirmwareStepStatus} from '@/maintenance/upgradeSteps';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

type FirmwareStepRowProps = {
  title: string;
  /** The progress of the upgrade, such as "45%". Only shown while the step is running. */
  processing: string;
  stepStatus: FirmwareStepStatus;
  isFirst: boolean;
  isLast: boolean;
};

/** One step of a running upgrade. A vertical line connects it with the previous and the next step. */
export const FirmwareStepRow = ({title, processing, stepStatus, isFirst, isLast}: FirmwareStepRowProps) => (
  <View style={styles.row}>
    <View style={[styles.line, isFirst && styles.fromMiddle, isLast && styles.toMiddle]} />
    <View style={styles.mark}>
      {stepStatus === 'waiting' && <View style={styles.ring} />}
      {stepStatus === 'running' && <ActivityIndicator size="small" color={ThemePalette.themeColor} />}
      {stepStatus === 'done' && <Icon name="prosperity" size={MARK_SIZE} color={ThemePalette.themeColor} />}
    </View>
    <SubText t14 theme={stepStatus !== 'waiting'} color={ColorPalette.f666D76} style={styles.title}>
      {title}
    </SubText>
    {stepStatus === 'running' && (
      <SubText t14 bold theme style={styles.progress}>
        {processing}
      </SubText>
    )}
  </View>
);

const MARK_SIZE = scaleSize(20);
const RING_SIZE = scaleSize(12);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, minHeight: scaleSize(45)},
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: MARK_SIZE / 2 - 0.5,
    width: 1,
    backgroundColor: ColorPalette.divideLine,
  },
  fromMiddle: {top: '50%'},
  toMiddle: {bottom: '50%'},
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.white,
  },
  ring: {
    width: RING_SIZE,
    height: RING_SIZE,
    borderRadius: RING_SIZE / 2,
    borderWidth: 1.5,
    borderColor: ColorPalette.fC1C5CF,
  },
  title: {flex: 1},
  progress: {fontVariant: ['tabular-nums']},
});
