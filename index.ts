/** The entry point. Registers the root component under the name that the native projects start. */
import '@expo/metro-runtime';
import 'expo';
import {AppRegistry, Platform} from 'react-native';
import {appManifest} from '@/app/startup/appManifest';
import {AppRoot} from '@/app/startup/AppRoot';
import {prepareApp} from '@/app/startup/prepareApp';
import {setInteractionDeadline} from '@/app/startup/setInteractionDeadline';
import {keepSplashScreen} from '@/app/startup/splashScreen';

keepSplashScreen();
void prepareApp();
AppRegistry.registerComponent(appManifest.name, () => AppRoot);

if (Platform.OS === 'web') {
  setInteractionDeadline();
  AppRegistry.runApplication(appManifest.name, {rootTag: document.getElementById('root')});
}
