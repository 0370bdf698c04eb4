/** The first code that runs: registers the application under the name that the native part starts. */
import '@expo/metro-runtime';
import 'expo';
import {AppRegistry, InteractionManager, Platform} from 'react-native';
import {appManifest} from '@/app/startup/appManifest';
import {AppRoot} from '@/app/startup/AppRoot';
import {prepareApp} from '@/app/startup/prepareApp';
import {keep} from '@/app/startup/splashScreen';

keep();
void prepareApp();
AppRegistry.registerComponent(appManifest.name, () => AppRoot);

if (Platform.OS === 'web') {
  // Lists draw their further rows once nothing else moves. Without a limit to a turn that waits until the browser is
  // idle, which it may never be, and one such turn keeps every list at its first rows.
  InteractionManager.setDeadline(8);
  AppRegistry.runApplication(appManifest.name, {rootTag: document.getElementById('root')});
}
