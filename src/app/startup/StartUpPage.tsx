/** The first screen: the launch picture, until it is known where the user goes. */
import {useIsFocused} from '@react-navigation/native';
import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation';
import {i18nt} from '@/foundation/i18n/i18n';
import {nativeEvents} from '@/foundation/platform/nativeModules';
import {returnTo} from '@/foundation/platform/navigation';
import {getStatusBarHeight} from '@/foundation/platform/statusBar';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {UPDATE_STATUS_BAR_HEIGHT} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {CountDownButton} from '@/ui/widgets/CountDownButton';
import {touchReach} from '@/ui/widgets/TouchMargin';
import {LaunchPicture} from './LaunchPicture';
import {followPush} from './pushMessage';
import {SlowStartSign} from './SlowStartSign';
import * as SplashScreen from './splashScreen';
import {takeStart} from './startUp';

/** Seconds that a business account sees the launch picture for. */
const COUNTDOWN = 3;
const skipText = (seconds: number) => `${i18nt('StartUpPage_1_0')}(${seconds})`;

/** Leaves the sign-in page time to draw before the splash screen uncovers it. */
const UNCOVER_SIGN_IN_AFTER = 200;

export function StartUpPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [logo, setLogo] = useState<string>();
  const [isCounting, setIsCounting] = useState(false);
  const isInFront = useIsFocused();

  /** The moment before a business account goes home is over wherever the user goes. */
  const open = (name: 'HomeCard' | 'LoginPage' | 'PrivacyServiceAgreementPage', params?: object) => {
    setIsCounting(false);
    returnTo(navigation, name, params);
  };
  const goHome = () => {
    open('HomeCard');
    SplashScreen.hide();
  };
  const goToSignIn = async () => {
    // Who may not have agreed is asked again.
    const needsConsent = await checkIsNeedShowProtocol4Local();
    setTimeout(SplashScreen.hide, UNCOVER_SIGN_IN_AFTER);
    open(needsConsent ? 'PrivacyServiceAgreementPage' : 'LoginPage');
  };

  const start = useEffectEvent(() => {
    dispatch({type: UPDATE_STATUS_BAR_HEIGHT, payload: getStatusBarHeight()});
    const {restored, way} = takeStart(dispatch);
    void way.then(found => {
      if (found === 'home') goHome();
      else if (found === 'homeAfterMoment') setIsCounting(true);
      // On the first start the agreement is in front already, and leads on by itself.
      else if (navigation.isFocused()) void goToSignIn();
    });
    return restored.then(({logo: found}) => setLogo(found));
  });
  const openPushMessage = useEffectEvent((message: unknown) =>
    followPush(message, dispatch, {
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
    // The message that started the application comes before the data centre of its account is known.
    return nativeEvents.addListener('Quorvane_Push', message => started.then(() => openPushMessage(message)));
  }, []);

  return (
    <View style={styles.page}>
      <StatusBar translucent backgroundColor={ColorPalette.transparent} barStyle="dark-content" />
      {Constant.IS_NEED_LAUNCH_COUNTDOWN && <LaunchPicture logo={logo} onShown={SplashScreen.hide} />}
      {isInFront && !isCounting && <SlowStartSign />}
      {isCounting && (
        <CountDownButton
          id="launch"
          count={COUNTDOWN}
          startLaunch
          isSkippable
          beginText={skipText(COUNTDOWN)}
          changeWithCount={skipText}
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
  // As high as a finger. The frame that is seen is the text's own.
  skip: {
    position: 'absolute',
    bottom: scaleSize(160) - touchReach(scaleSize(SKIP_HEIGHT)),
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
