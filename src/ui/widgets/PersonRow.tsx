import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Avatar, type AvatarProps} from './Avatar';

type PersonRowProps = Pick<AvatarProps, 'defaultPicture' | 'size'> & {
  name?: ReactNode;
  photo?: string;
  /** Shown below the name, such as a phone number. */
  details?: ReactNode;
  children?: ReactNode;
};

/** A user or an organisation in a list. `children` are shown at the end of the row, such as a button. */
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
