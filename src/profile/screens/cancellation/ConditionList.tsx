import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import type {CancellationCondition} from './cancellationConditions';

/** A numbered list of conditions, each with what the user has to do to meet it. */
export const ConditionList = ({conditions}: {conditions: readonly CancellationCondition[]}) => (
  <View style={styles.list}>
    {conditions.map(({title, description}, index) => (
      <View key={title} style={styles.condition}>
        <SubText t14 style={styles.text}>
          {`${index + 1}. ${i18nt(title)}`}
        </SubText>
        <SubText t13 color={ColorPalette.f707487} style={styles.text}>
          {withAppName(description)}
        </SubText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {gap: spacing.s16},
  condition: {gap: spacing.s4},
  text: {lineHeight: setFontSize(20)},
});
