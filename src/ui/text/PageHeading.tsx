/** What a page without a title in its header is about, in large letters at its top. */
import {StyleSheet} from 'react-native';
import {SubText, type SubTextProps} from './SubText';

export const PageHeading = ({style, ...text}: SubTextProps) => (
  <SubText t20 accessibilityRole="header" {...text} style={[styles.heading, style]} />
);

const styles = StyleSheet.create({heading: {fontWeight: '500'}});
