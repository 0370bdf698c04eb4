/** The root of all screens: the one stack, and the notices of the start above it. */
import {DefaultTheme, NavigationContainer, type NavigationState, type Theme} from '@react-navigation/native';
import {LogBox} from 'react-native';
import {themedHeader} from '@/common/navigation/headerStyles';
import {RootStack, screensOf} from '@/common/navigation/rootStack';
import {ScreenBoundary} from '@/common/navigation/ScreenBoundary';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {TapShield} from '@/ui/feedback/TapShield';
import {AppDialogs} from './AppDialogs';
import {ChangingView} from './ChangingView';
import {routes} from './routes';
import {trackRoute} from './routeTracking';
import {useBackButtonRules} from './useBackButtonRules';

// Screens hand functions on in their parameters. That would only matter if the state were stored.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** Headers and tabs speak in the same letters as the pages. */
const systemFont = {fontFamily: 'System', fontWeight: 'normal'} as const;
const theme: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    primary: ThemePalette.themeColor,
    background: ColorPalette.backgroundColor,
  },
  fonts: {
    regular: systemFont,
    medium: {...systemFont, fontWeight: '500'},
    bold: {...systemFont, fontWeight: 'bold'},
    heavy: {...systemFont, fontWeight: 'bold'},
  },
};

/** The start-up page lies under whatever is opened later. */
const consentInFront = {index: 1, routes: [{name: 'Root'}, {name: 'PrivacyServiceAgreementPage'}]};

export function AppNavigator({needsConsent}: {needsConsent?: boolean}) {
  const dispatch = useAppDispatch();
  useBackButtonRules();

  const reportRoute = (state: NavigationState | undefined) => {
    const currentName = trackRoute(state);
    if (!currentName) return;
    dispatch({type: 'NAVIGATION', payload: state});
    dispatch({type: 'NAVIGATION_NAME', payload: {currentName}});
  };

  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        initialState={needsConsent ? consentInFront : undefined}
        // Pickers hand their choice to tabs inside other screens by name.
        navigationInChildEnabled
        documentTitle={{enabled: false}}
        onReady={() => {
          isNavigationReadyRef.current = true;
          trackRoute(navigationRef.current?.getRootState());
        }}
        onStateChange={reportRoute}
      >
        <RootStack.Navigator
          initialRouteName="Root"
          // In a browser a page would otherwise grow with its content instead of scrolling.
          screenOptions={{cardStyle: {flex: 1}}}
          screenLayout={({navigation, children}) => (
            <ScreenBoundary navigation={navigation}>{children}</ScreenBoundary>
          )}
          // Also over the headers, and also when a page comes back into sight.
          layout={({state, children}) => (
            <>
              {children}
              <TapShield key={state.routes[state.index]?.key} />
            </>
          )}
        >
          <RootStack.Group screenOptions={themedHeader}>{screensOf(routes)}</RootStack.Group>
        </RootStack.Navigator>
      </NavigationContainer>
      <AppDialogs />
      <ChangingView />
    </>
  );
}
