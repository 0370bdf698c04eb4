/** The first screen: the launch picture, until it is known where the user goes. */
import * as SplashScreen from 'expo-splash-screen';
import {useEffect, useEffectEvent, useState} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {UPDATE_STATUS_BAR_HEIGHT} from '@/core/store/actionTypes';
import {useAppDispatch} from '@/core/store/hooks';
import {Constant} from '@/foundation';
import {i18nt} from '@/foundation/i18n/i18n';
import {nativeEvents} from '@/foundation/platform/nativeModules';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getStatusBarHeight} from '@/foundation/platform/statusBar';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/notices';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {CountDownButton} from '@/ui/widgets/CountDownButton';
import {LaunchPicture} from './LaunchPicture';
import {followPush} from './pushMessage';
import {announceHome, startDialogChain, startUp} from './startUp';

/** Leaves the sign-in page time to draw before the splash screen uncovers it. */
const UNCOVER_SIGN_IN_AFTER = 200;

/**
 * Carries out the navigation, while startUp and followPush decide where to go. Both get the same
 * goHome and goToSignIn, so an ordinary start and a push message leave this page in the same way.
 */
export function StartUpPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [logo, setLogo] = useState<string>();
  const [isCounting, setIsCounting] = useState(false);

  // Also serves the countdown button, both when the time runs out and when it is pressed. The
  // splash screen goes after the navigation call, so that it uncovers the home page and not this
  // one.
  const goHome = () => {
    setIsCounting(false);
    announceHome(dispatch);
    navigateByMerge(navigation, 'HomeCard');
    SplashScreen.hide();
    startDialogChain(dispatch);
  };

  const goToSignIn = async () => {
    const needsConsent = await checkIsNeedShowProtocol4Local();
    // The delay of 200 ms starts once the stored consent has been read, and applies to whichever
    // page is opened below.
    setTimeout(SplashScreen.hide, UNCOVER_SIGN_IN_AFTER);
    if (needsConsent) {
      // The dialog chain is not started on this path, so no dialog from it covers the agreement.
      navigation.push('PrivacyServiceAgreementPage');
    } else {
      navigateByMerge(navigation, 'LoginPage');
      startDialogChain(dispatch);
    }
  };

  const start = useEffectEvent(() => {
    dispatch({type: UPDATE_STATUS_BAR_HEIGHT, payload: getStatusBarHeight()});
    // With a countdown, this page has its own launch picture to show. Without one it would be
    // blank, so the splash screen stays until goHome, goToSignIn or openTab hides it.
    if (Constant.IS_NEED_LAUNCH_COUNTDOWN) SplashScreen.hide();
    startUp(dispatch, {goHome, goToSignIn, countDown: () => setIsCounting(true), showLogo: setLogo});
  });
  const openPushMessage = useEffectEvent((message: unknown) =>
    followPush(message, dispatch, {
      goHome,
      goToSignIn,
      // Unlike goHome, this neither announces the home page nor starts the dialog chain.
      openTab: screen => {
        navigateByMerge(navigation, 'HomeCard', {screen});
        SplashScreen.hide();
      },
    }),
  );

  useEffect(() => {
    // Listening begins before start, so a push message that is emitted during the start is not
    // missed. The function that addListener returns becomes the clean-up of the effect.
    const stopListening = nativeEvents.addListener('Quorvane_Push', openPushMessage);
    start();
    return stopListening;
  }, []);

  return (
    <View style={styles.page}>
      <StatusBar translucent backgroundColor={ColorPalette.transparent} barStyle="dark-content" />
      {Constant.IS_NEED_LAUNCH_COUNTDOWN && <LaunchPicture logo={logo} />}
      {isCounting && (
        <CountDownButton
          id="launch"
          count={3}
          startLaunch
          changeWithCount={seconds => `${i18nt('StartUpPage_1_0')}(${seconds})`}
          end={goHome}
          pressAction={goHome}
          frameStyle={styles.skip}
          textStyle={styles.skipText}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.fFFFFFF},
  skip: {
    position: 'absolute',
    bottom: scaleSize(160),
    right: scaleSize(25),
    padding: spacing.s8,
    borderRadius: radius.small,
    backgroundColor: ColorPalette.black40,
  },
  skipText: {fontSize: setFontSize(13), color: ColorPalette.white},
});
