/*
 * Draws a bar of numbered steps with an arrow between neighbours. The caller passes only the
 * number of the current step, counted from 1, and each step compares its own number with it to
 * choose its look. Nothing is stored here, so progress changes only when the caller renders the
 * bar with another number.
 */
import {Fragment} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

/**
 * The order gives the numbers: the first title is step 1. The titles also serve as React keys, so
 * they must differ from each other.
 */
const steps: MessageKey[] = ['crate_plant_step1', 'crate_plant_step2'];

/**
 * Shows the progress of creating a plant: in step 1, the user enters its data, and in step 2, adds devices and gives
 * others access.
 */
export const PlantCreationSteps = ({current}: {current: number}) => (
  <View style={styles.bar}>
    {steps.map((title, index) => (
      <Fragment key={title}>
        {index > 0 && <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.fC9CACA} />}
        <Step title={i18nt(title)} number={index + 1} current={current} />
      </Fragment>
    ))}
  </View>
);

/**
 * A step before the current one shows a tick instead of its number. With `current` 2, step 1 has
 * the tick, and step 2 has its number on the theme colour and a bold title. With `current` 1, step
 * 2 keeps the plain circle.
 */
function Step({title, number, current}: {title: string; number: number; current: number}) {
  const isCurrent = number === current;
  return (
    <View style={styles.step}>
      {number < current ? (
        <Icon name="xuanzhong-blue" size={SIZE} color={ThemePalette.themeColor} />
      ) : (
        <View style={[styles.number, isCurrent && styles.current]}>
          <SubText t12 bold color={ColorPalette.white}>
            {number}
          </SubText>
        </View>
      )}
      <SubText t12 bold={isCurrent} theme={isCurrent} color={ColorPalette.f707487} style={styles.text}>
        {title}
      </SubText>
    </View>
  );
}

/**
 * Must stay above `styles`, which reads it as soon as the module loads. `Step` reads it only when
 * rendering.
 */
const SIZE = scaleSize(22);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    padding: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  step: {flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  number: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.textDescribeColor,
  },
  current: {backgroundColor: ThemePalette.themeColor},
  text: {flex: 1},
});
