/** The texts of a dialog's card. When they are taller than the screen they scroll, and the buttons stay in sight. */
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

export function CardText({children}: {children: ReactNode}) {
  return (
    <ScrollView style={styles.texts} bounces={false}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  texts: {alignSelf: 'stretch', flexGrow: 0, flexShrink: 1},
});
