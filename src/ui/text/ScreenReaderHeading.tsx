import {StyleSheet} from 'react-native';
import {SubText} from './SubText';

/** An invisible heading for screen readers, for a page that shows no title. */
export const ScreenReaderHeading = ({children}: {children: string}) => (
  <SubText accessibilityRole="header" numberOfLines={1} style={styles.heading}>
    {children}
  </SubText>
);

const styles = StyleSheet.create({
  // Screen readers ignore elements without a size.
  heading: {position: 'absolute', width: 1, height: 1, opacity: 0.02},
});
