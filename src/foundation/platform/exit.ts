import {isiOS} from '@/theme/screen';
import {DeviceManager, NativeNavigateModule} from './nativeModules';

/** Closes the application. If the platform does not allow that, shows a final page instead. */
export const exitApp = (): void => (isiOS() ? DeviceManager : NativeNavigateModule).exitApp();
