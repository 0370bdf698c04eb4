/** A person or an organisation in a list: picture and name, and at the end what can be done with them. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Avatar, type AvatarProps} from './Avatar';

type PersonRowProps = Pick<AvatarProps, 'defaultPicture' | 'size'> & {
  name?: ReactNode;
  photo?: string;
  /** What is known of them, in smaller letters below the name. */
  details?: ReactNode;
  children?: ReactNode;
};

export const PersonRow = ({name, photo, defaultPicture, size, details, children}: PersonRowProps) => (
  <View style={styles.row}>
    <Avatar picture={photo} defaultPicture={defaultPicture} size={size} />
    <View style={styles.texts}>
      <SubText t14 numberOfLines={2} shouldShowPlaceholder>
        {name}
      </SubText>
      {details}
    </View>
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
  texts: {flex: 1, rowGap: spacing.s4},
});
