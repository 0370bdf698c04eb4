/**
 * The application's own native part. A build that links it registers its modules under the names below.
 * Without it, and always in the browser, a stand-in does what the platform offers to everybody and
 * answers the rest harmlessly.
 */
import {
  AppState,
  BackHandler,
  DeviceEventEmitter,
  NativeEventEmitter,
  NativeModules,
  Platform,
} from 'react-native';
import {closingPageRef} from '@/foundation/holders/closingPage';
import {installedMapApplications, navigateWith} from './mapApplications';
import {isLocationServiceOn, takeFix} from './systemLocation';

/** A position fix. The AMap position is the one shifted into the coordinates of Chinese maps. */
export type NativeFix = {
  latitude?: number;
  longitude?: number;
  /** 1 in mainland China, 2 abroad. */
  local?: number;
  address?: string;
  aMapLatitude?: number;
  aMapLongitude?: number;
  gpsLatitude?: number;
  gpsLongitude?: number;
};

type FixOptions = {
  timeOut: number;
  minTime: number;
  minDistanceM: number;
  isAutoConvertSystem: boolean;
  needDetail: boolean;
};

type WifiLog = {id: number | string; [field: string]: unknown};
type Subscription = {remove(): void};

type NativeEvents = {
  /** The application came to the front or left it. */
  Quorvane_Resp: {lifecycle: 'onHostResume' | 'onHostPause'};
  /** Somebody tapped a notification; its content is JSON text. */
  Quorvane_Push: {push_event: string};
  /** "uploadLog" says that new records of a Wi-Fi configuration are ready. Only Android has such records. */
  Quorvane_Config: {deviceConfig: string};
};

const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone ?? '';
const nothing = async () => undefined;

const linked = <Module>(name: string, standIn: Module): Module => NativeModules[name] ?? standIn;

/** Whether the screens of the native part are there: setting up a data logger, and reaching one nearby. */
export const hasNativeScreens = Boolean(NativeModules.NativeNavigateModule ?? NativeModules.DeviceManager);

/** Whether the torch can be switched without a camera view. */
export const hasNativeTorch = Boolean(NativeModules.NativeNavigateModule);

/** What such a screen would have opened with, by the name of its operation. */
export const handedOver: Record<string, unknown[]> = {};

const keepFor =
  (operation: string) =>
  (...given: unknown[]): unknown => {
    handedOver[operation] = given;
    return undefined;
  };

export const NativeNavigateModule = linked('NativeNavigateModule', {
  changeLanguage: async (_code: string): Promise<unknown> => undefined,
  /** The shop that the application was installed from, such as "googleplay". */
  getChannelValue: async (): Promise<string> => '',
  checkIsSupportLocation: isLocationServiceOn,
  /** Keys of the installed map applications. */
  getNavigationList: installedMapApplications,
  startNavigate: (
    map: number,
    _ownAddress: string,
    _ownLatitude: string,
    _ownLongitude: string,
    address: string,
    latitude: string,
    longitude: string,
  ): Promise<unknown> => navigateWith(map, {address, latitude, longitude}),
  initThirdSDK: async (): Promise<boolean> => true,
  exitApp: (): void => BackHandler.exitApp(),
  getCurrentTimezoneCode: async (): Promise<string> => timeZone(),
  /** True once the torch has been switched; without the native part the camera view does it. */
  changeFlashLight: async (_on: boolean): Promise<boolean> => true,
  startConfig: keepFor('startConfig'),
  startLocalMode: keepFor('startLocalMode'),
});

export const NativeCommonModule = linked('NativeCommonModule', {
  switchDataCenter: (_key: string, _apiHost: string): unknown => undefined,
});

/** Has no operations: it is a source of events. */
export const NativeLifecycleModule = linked<object | undefined>('NativeLifecycleModule', undefined);

export const WifiLogModule = linked('WifiLogModule', {
  readLog: async (_maxCount: number): Promise<WifiLog[]> => [],
  removeLog: async (_ids: WifiLog['id'][]): Promise<unknown> => undefined,
});

const fixListeners = new Set<(fix?: NativeFix) => void>();

export const NativeLocationModule = linked('NativeLocationModule', {
  addEventListener(listener: (fix?: NativeFix) => void): Subscription {
    fixListeners.add(listener);
    return {remove: () => fixListeners.delete(listener)};
  },

  /** Every start is answered by one event, which is empty when no position was found in time. */
  async startSystemLocation({timeOut}: FixOptions): Promise<void> {
    const position = await takeFix({accuracy: 'High', timeOut});
    const fix = position && {
      ...position,
      gpsLatitude: position.latitude,
      gpsLongitude: position.longitude,
      address: '',
    };
    for (const listener of [...fixListeners]) listener(fix);
  },
});

/** The native part of the iPhone application. */
export const DeviceManager = linked('DeviceManager', {
  /** One fix as [latitude, longitude, address, 1 in mainland China or 2 abroad as text]. */
  async callbackEvent(callback: (fix?: [number, number, string, string]) => void): Promise<void> {
    const position = await takeFix();
    callback(position && [position.latitude, position.longitude, '', '']);
  },
  getUsableMapApp: installedMapApplications,
  showNavigationToAddress: (
    address: string,
    latitude: string,
    longitude: string,
    _ownLatitude: string,
    _ownLongitude: string,
    map: string,
  ): Promise<unknown> => navigateWith(Number(map), {address, latitude, longitude}),
  initThirdSDK: async (): Promise<boolean> => true,
  /** An iPhone application cannot end itself. */
  exitApp: (): void => closingPageRef.current?.show(),
  getCurrentTimezoneCode: async (): Promise<string> => timeZone(),
  configLogger: keepFor('configLogger'),
  addLocalControlWithSn: keepFor('addLocalControlWithSn'),
  addRemoteControlEvent: keepFor('addRemoteControlEvent'),
});

/** The push service on this phone. Its messages reach a user by the alias that the phone goes by. */
export const NativePushModule = linked('NativePushModule', {
  setAlias: (_alias: string, _sequence: number): Promise<unknown> => nothing(),
  deleteAlias: (_sequence: number): Promise<unknown> => nothing(),
  clearBadge: (): Promise<unknown> => nothing(),
});

const isIphone = Platform.OS === 'ios';
const eventSource = isIphone ? NativeModules.DeviceManager : NativeModules.NativeLifecycleModule;
// On an iPhone a module only speaks to somebody who has subscribed to it.
const emitter = isIphone && eventSource ? new NativeEventEmitter(eventSource) : DeviceEventEmitter;

export const nativeEvents = {
  /** Returns the removal. */
  addListener<Name extends keyof NativeEvents>(
    name: Name,
    listener: (event: NativeEvents[Name]) => void,
  ): () => void {
    // The native part of an iPhone refuses whoever asks for what it never tells.
    if (isIphone && name === 'Quorvane_Config') return () => undefined;
    const subscription =
      name === 'Quorvane_Resp' && !eventSource
        ? onLifecycle(listener as (event: NativeEvents['Quorvane_Resp']) => void)
        : emitter.addListener(name, listener);
    return () => subscription.remove();
  },
};

/** The same notices, taken from the state that every platform reports. */
const onLifecycle = (listener: (event: NativeEvents['Quorvane_Resp']) => void): Subscription =>
  AppState.addEventListener('change', state => {
    if (state === 'active') listener({lifecycle: 'onHostResume'});
    if (state === 'background') listener({lifecycle: 'onHostPause'});
  });
