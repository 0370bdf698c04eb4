/** A person in a list: picture and name, and at the end what can be done with them. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from './Avatar';

type PersonRowProps = {
  name?: string;
  photo?: string;
  /** Of the picture, on the design. */
  size?: number;
  children?: ReactNode;
};

export const PersonRow = ({name, photo, size, children}: PersonRowProps) => (
  <View style={styles.row}>
    <Avatar picture={photo} size={size} />
    <SubText t14 numberOfLines={2} shouldShowPlaceholder style={styles.name}>
      {name}
    </SubText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  name: {flex: 1},
});
