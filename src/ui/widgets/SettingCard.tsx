/** Rows that belong together, on a card of their own with lines between them. What is left out leaves no line. */
import {Children, Fragment, type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {spacing} from '@/theme/spacing';
import {DividingLine} from './DividingLine';
import {ElevatedCard} from './ElevatedCard';

export const SettingCard = ({children}: {children: ReactNode}) => (
  // Cut off at the corners, where a pressed row would otherwise stand out.
  <ElevatedCard customStyle={styles.card}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <DividingLine style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </ElevatedCard>
);

const styles = StyleSheet.create({
  card: {overflow: 'hidden'},
  line: {marginHorizontal: spacing.s16},
});
