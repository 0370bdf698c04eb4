import {type ReactNode, useImperativeHandle, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {closingPageRef} from '@/foundation/holders/closingPage';
import {withAppName} from '@/foundation/i18n/withAppName';
import logo from '@/resources/assets/logo.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubImage} from '@/ui/widgets/SubImage';

/**
 * Replaces the application by a page without buttons when an iPhone user exits, because iOS applications cannot close
 * themselves. Thus a user who has refused the agreement cannot continue.
 */
export function ExitBoundary({children}: {children: ReactNode}) {
  const [isClosed, setClosed] = useState(false);
  useImperativeHandle(closingPageRef, () => ({show: () => setClosed(true)}), []);
  return isClosed ? <ClosingPage /> : children;
}

const ClosingPage = () => (
  <View style={styles.page}>
    <SubImage source={logo} style={styles.logo} />
    <SubText t14 color={ColorPalette.textContentColor} style={styles.text}>
      {withAppName('AS53')}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.s16,
    padding: spacing.s24,
    backgroundColor: ColorPalette.white,
  },
  logo: {width: scaleSize(56), height: scaleSize(56)},
  text: {textAlign: 'center'},
});
