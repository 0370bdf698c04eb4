import {StyleSheet} from 'react-native';
import {SubText, type SubTextProps} from './SubText';

/** The large heading at the top of a page whose header has no title. */
export const PageHeading = ({style, ...text}: SubTextProps) => (
  <SubText t20 accessibilityRole="header" {...text} style={[styles.heading, style]} />
);

const styles = StyleSheet.create({heading: {fontWeight: '500'}});
