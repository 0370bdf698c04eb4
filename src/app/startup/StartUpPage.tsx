import {useIsFocused} from '@react-navigation/native';
import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation';
import {i18nt} from '@/foundation/i18n/i18n';
import {nativeEvents} from '@/foundation/platform/nativeModules';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import {getStatusBarHeight} from '@/foundation/platform/statusBar';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {UPDATE_STATUS_BAR_HEIGHT} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {CountDownButton} from '@/ui/widgets/CountDownButton';
import {getTouchPadding} from '@/ui/widgets/HitSlopArea';
import {LaunchPicture} from './LaunchPicture';
import {openNotification} from './openNotification';
import {SlowStartSpinner} from './SlowStartSpinner';
import * as SplashScreen from './splashScreen';
import {continueStartUp} from './startUp';

/** Seconds for which a business account sees the launch image. */
const COUNTDOWN = 3;
const getSkipText = (seconds: number) => `${i18nt('StartUpPage_1_0')}(${seconds})`;

/** Milliseconds. Hides the splash screen only after the login page has been rendered. */
const SPLASH_SCREEN_DELAY = 200;

/** The first screen. Shows the launch image until the application knows which page to open. */
export function StartUpPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [logo, setLogo] = useState<string>();
  const [isCounting, setIsCounting] = useState(false);
  const isInFront = useIsFocused();

  /** Opens a page, and stops the countdown, which would otherwise open the home screen. */
  const open = (name: 'HomeCard' | 'LoginPage' | 'PrivacyServiceAgreementPage', params?: object) => {
    setIsCounting(false);
    openOrReturnTo(navigation, name, params);
  };
  const goHome = () => {
    open('HomeCard');
    SplashScreen.hide();
  };
  const goToSignIn = async () => {
    // Also true if the stored agreement cannot be read.
    const needsConsent = await checkIsNeedShowProtocol4Local();
    setTimeout(SplashScreen.hide, SPLASH_SCREEN_DELAY);
    open(needsConsent ? 'PrivacyServiceAgreementPage' : 'LoginPage');
  };

  const start = useEffectEvent(() => {
    dispatch({type: UPDATE_STATUS_BAR_HEIGHT, payload: getStatusBarHeight()});
    const {restored, nextPage} = continueStartUp(dispatch);
    void nextPage.then(page => {
      if (page === 'home') goHome();
      else if (page === 'homeAfterCountdown') setIsCounting(true);
      // On the first start, the agreement is already open above this page, and opens the next page itself.
      else if (navigation.isFocused()) void goToSignIn();
    });
    return restored.then(({logo: storedLogo}) => setLogo(storedLogo));
  });
  const openPushMessage = useEffectEvent((message: unknown) =>
    openNotification(message, dispatch, {
      goHome,
      goToSignIn,
      openTab: screen => {
        open('HomeCard', {screen});
        SplashScreen.hide();
      },
    }),
  );

  useLayoutEffect(() => {
    const started = start();
    // Wait until the data centre of the account is known. If a notification has started the application, its message
    // arrives earlier.
    return nativeEvents.addListener('Quorvane_Push', message => started.then(() => openPushMessage(message)));
  }, []);

  return (
    <View style={styles.page}>
      <StatusBar translucent backgroundColor={ColorPalette.transparent} barStyle="dark-content" />
      {Constant.IS_NEED_LAUNCH_COUNTDOWN && <LaunchPicture logo={logo} onShown={SplashScreen.hide} />}
      {isInFront && !isCounting && <SlowStartSpinner />}
      {isCounting && (
        <CountDownButton
          id="launch"
          count={COUNTDOWN}
          startLaunch
          isSkippable
          beginText={getSkipText(COUNTDOWN)}
          changeWithCount={getSkipText}
          end={goHome}
          pressAction={goHome}
          frameStyle={styles.skip}
          textStyle={styles.skipText}
        />
      )}
    </View>
  );
}

const SKIP_HEIGHT = 24;

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.fFFFFFF},
  // The touch area is higher than the visible frame, which is the background of the text.
  skip: {
    position: 'absolute',
    bottom: scaleSize(160) - getTouchPadding(scaleSize(SKIP_HEIGHT)),
    right: scaleSize(25),
    justifyContent: 'center',
    minHeight: touchTarget,
  },
  skipText: {
    paddingHorizontal: spacing.s8,
    borderRadius: radius.small,
    fontSize: setFontSize(13),
    lineHeight: setFontSize(SKIP_HEIGHT),
    color: ColorPalette.white,
    backgroundColor: ColorPalette.black40,
    overflow: 'hidden',
  },
});
