import {useLayoutEffect, useRef} from 'react';
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import logo from '@/resources/assets/logo.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {RimlessButton} from '@/ui/widgets/RimlessButton';
import {SubImage} from '@/ui/widgets/SubImage';
import {ConsentText} from './ConsentText';

const PARAGRAPHS = ['AS49_1', 'AS49_2', 'AS49_3', 'AS49_4', 'AS49_5'] as const;

type AgreementViewProps = {
  /** If set, links open the documents inside the application instead of the browser. */
  navigation?: Navigation;
  /** Disables both buttons. */
  isBusy: boolean;
  onAgree?: () => void;
  onRefuse?: () => void;
};

/**
 * The scroll position is shared by two instances of `AgreementView`. Users can read the first one while the application
 * is loading. The second one, with enabled buttons, replaces it without moving the text.
 */
const scrollPosition = {offset: 0};

/** The agreements that users have to accept before they can use the application. */
export function AgreementView({navigation, isBusy, onAgree, onRefuse}: AgreementViewProps) {
  const insets = useInsets();
  const text = useRef<ScrollView>(null);
  useLayoutEffect(() => text.current?.scrollTo({y: scrollPosition.offset, animated: false}), []);

  return (
    <View style={[styles.page, {paddingTop: insets.top, paddingBottom: insets.bottom}]}>
      <StatusBar barStyle="dark-content" backgroundColor={ColorPalette.white} />
      <ScrollView
        ref={text}
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => void (scrollPosition.offset = nativeEvent.contentOffset.y)}
        contentContainerStyle={styles.content}
      >
        <SubImage source={logo} style={styles.logo} />
        <SubText bold accessibilityRole="header" style={styles.title}>
          {i18nt('AS44')}
        </SubText>
        <SubText t14 color={ColorPalette.textContentColor} style={styles.paragraph}>
          {withAppName('AS45').trim()}
        </SubText>
        <ConsentText
          t14
          color={ColorPalette.textContentColor}
          before={i18nt('AS46_1')}
          after={i18nt('AS47')}
          navigation={navigation}
          serviceTitle={i18nt('aboutpage_3')}
          privacyTitle={i18nt('aboutpage_4')}
          style={styles.paragraph}
        />
        {PARAGRAPHS.map(promise => (
          <SubText key={promise} t14 color={ColorPalette.textContentColor} style={styles.paragraph}>
            {i18nt(promise)}
          </SubText>
        ))}
      </ScrollView>
      <View style={styles.answers}>
        <ActiveButton title={i18nt('ticket158')} loading={isBusy} onPress={onAgree} />
        <RimlessButton
          title={i18nt('all33')}
          titleStyle={styles.refusal}
          disabled={isBusy}
          disabledStyle={styles.quiet}
          onPress={onRefuse}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.white},
  content: {padding: spacing.s24, paddingTop: spacing.s40},
  logo: {width: scaleSize(56), height: scaleSize(56), marginBottom: spacing.s24},
  title: {marginBottom: spacing.s16, fontSize: setFontSize(24), color: ColorPalette.textLabelColor},
  paragraph: {marginBottom: spacing.s12, lineHeight: setFontSize(21)},
  answers: {paddingTop: spacing.s12, paddingHorizontal: spacing.s24},
  refusal: {color: ColorPalette.textCancelColor},
  quiet: {backgroundColor: ColorPalette.transparent},
});
