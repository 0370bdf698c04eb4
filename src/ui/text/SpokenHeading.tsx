/** The name of a page that shows none, for people who hear the screen. */
import {StyleSheet} from 'react-native';
import {SubText} from './SubText';

export const SpokenHeading = ({children}: {children: string}) => (
  <SubText accessibilityRole="header" numberOfLines={1} style={styles.heading}>
    {children}
  </SubText>
);

const styles = StyleSheet.create({
  // Screen readers pass over what has no size.
  heading: {position: 'absolute', width: 1, height: 1, opacity: 0.02},
});
