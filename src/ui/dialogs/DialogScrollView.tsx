import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

/** The texts of a dialog. If they are too long for the screen, they scroll, and the buttons below stay visible. */
export function DialogScrollView({children}: {children: ReactNode}) {
  return (
    <ScrollView style={styles.texts} bounces={false}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  texts: {alignSelf: 'stretch', flexGrow: 0, flexShrink: 1},
});
