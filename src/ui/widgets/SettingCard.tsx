import {Children, Fragment, type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {spacing} from '@/theme/spacing';
import {DividingLine} from './DividingLine';
import {ElevatedCard} from './ElevatedCard';

/** A card for rows, with lines between them. A row that is `null` or `false` leaves no line. */
export const SettingCard = ({children}: {children: ReactNode}) => (
  // `overflow: hidden` clips the background of a pressed row at the rounded corners.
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
