/** Leaves the application, where the platform lets it. */
import {isiOS} from '@/theme/screen';
import {DeviceManager, NativeNavigateModule} from './nativeModules';

export const exitApp = (): void => (isiOS() ? DeviceManager : NativeNavigateModule).exitApp();
