import type {ReactNode} from 'react';
import {ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

type ListFooterBoxProps = {
  text?: string;
  textColor?: string;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A text, spinner or icon at the end of a list. The same height in every state keeps the rows in place. */
export const ListFooterBox = ({
  text,
  textColor = '#92959C',
  isLoading,
  style,
  children,
}: ListFooterBoxProps) => (
  <View style={[styles.box, style]}>
    {isLoading && <ActivityIndicator size="small" color="#888888" />}
    {children}
    {text ? (
      <SubText t14 color={textColor} style={styles.text}>
        {text}
      </SubText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: scaleSize(7),
    minHeight: scaleSize(44),
    padding: scaleSize(10),
  },
  text: {flexShrink: 1, textAlign: 'center'},
});
