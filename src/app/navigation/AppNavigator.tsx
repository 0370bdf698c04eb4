import {DefaultTheme, NavigationContainer, type NavigationState, type Theme} from '@react-navigation/native';
import {LogBox} from 'react-native';
import {themedHeader} from '@/common/navigation/headerStyles';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {ScreenErrorBoundary} from '@/common/navigation/ScreenErrorBoundary';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {TapShield} from '@/ui/feedback/TapShield';
import {AccountViewChangeOverlay} from './AccountViewChangeOverlay';
import {routes} from './routes';
import {StartUpDialogs} from './StartUpDialogs';
import {trackRoute} from './trackRoute';
import {useBackButtonRules} from './useBackButtonRules';

// Some route parameters are functions. That is only a problem for applications that store the navigation state.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** Headers and tabs have the same font as the pages. */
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

/** Opens the agreement above the start-up page, which is always the first page of the stack. */
const agreementState = {index: 1, routes: [{name: 'Root'}, {name: 'PrivacyServiceAgreementPage'}]};

/** The navigator with all screens, and the dialogs above it. */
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
        initialState={needsConsent ? agreementState : undefined}
        // Required for pickers. They return to a tab by its name, although the tab is nested in the home screen.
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
          // In a browser, a page would otherwise grow with its content instead of scrolling.
          screenOptions={{cardStyle: {flex: 1}}}
          screenLayout={({navigation, children}) => (
            <ScreenErrorBoundary navigation={navigation}>{children}</ScreenErrorBoundary>
          )}
          // The new `key` blocks taps whenever another page becomes visible. Here, the shield also covers the headers.
          layout={({state, children}) => (
            <>
              {children}
              <TapShield key={state.routes[state.index]?.key} />
            </>
          )}
        >
          <RootStack.Group screenOptions={themedHeader}>{createScreens(routes)}</RootStack.Group>
        </RootStack.Navigator>
      </NavigationContainer>
      <StartUpDialogs />
      <AccountViewChangeOverlay />
    </>
  );
}
