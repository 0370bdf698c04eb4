/** The entry point. Registers the root component under the name that the native projects start. */
import '@expo/metro-runtime';
import 'expo';
import {AppRegistry, Platform} from 'react-native';
import {appManifest} from '@/app/startup/appManifest';
import {AppRoot} from '@/app/startup/AppRoot';
import {hurryLists} from '@/app/startup/hurryLists';
import {prepareApp} from '@/app/startup/prepareApp';
import {keep} from '@/app/startup/splashScreen';

keep();
void prepareApp();
AppRegistry.registerComponent(appManifest.name, () => AppRoot);

if (Platform.OS === 'web') {
  hurryLists();
  AppRegistry.runApplication(appManifest.name, {rootTag: document.getElementById('root')});
}
