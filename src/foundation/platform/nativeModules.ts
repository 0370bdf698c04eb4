/**
 * The application's own native modules. Builds without them, and all browsers, use the fallbacks below. Where possible,
 * a fallback does the same with a public package. Otherwise, it does nothing.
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
import {findInstalledMapApplications, openDirections} from './mapApplications';
import {findSystemPosition, isLocationServiceOn} from './systemLocation';

/** The position of the phone. */
export type NativePosition = {
  latitude?: number;
  longitude?: number;
  /** 1 in mainland China, 2 elsewhere. */
  local?: number;
  address?: string;
  /** The position in the coordinate system of Chinese maps (GCJ-02). */
  aMapLatitude?: number;
  aMapLongitude?: number;
  /** The position in the coordinate system of satellites (WGS-84). */
  gpsLatitude?: number;
  gpsLongitude?: number;
};

type PositionOptions = {
  /** Milliseconds. */
  timeOut: number;
  /** Milliseconds between two positions. */
  minTime: number;
  minDistanceM: number;
  isAutoConvertSystem: boolean;
  needDetail: boolean;
};

type WifiLog = {id: number | string; [field: string]: unknown};
type Subscription = {remove(): void};

type NativeEvents = {
  /** The application moved to the foreground or to the background. */
  Quorvane_Resp: {lifecycle: 'onHostResume' | 'onHostPause'};
  /** The user tapped a notification, which has this content in JSON. */
  Quorvane_Push: {push_event: string};
  /**
   * The value `uploadLog` means that new log records of a Wi-Fi configuration can be uploaded. Sent on Android only.
   */
  Quorvane_Config: {deviceConfig: string};
};

const getTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone ?? '';
const doNothing = async () => undefined;

const getNativeModule = <Module>(name: string, fallback: Module): Module => NativeModules[name] ?? fallback;

/** True if this build contains the native screens that configure a data logger and control devices nearby. */
export const hasNativeScreens = Boolean(NativeModules.NativeNavigateModule ?? NativeModules.DeviceManager);

/** True if the torch can be switched on without a camera view. */
export const hasNativeTorch = Boolean(NativeModules.NativeNavigateModule);

/** For tests: the latest arguments for each native screen that this build does not contain, by function name. */
export const nativeScreenArguments: Record<string, unknown[]> = {};

const createCallRecorder =
  (functionName: string) =>
  (...args: unknown[]): unknown => {
    nativeScreenArguments[functionName] = args;
    return undefined;
  };

export const NativeNavigateModule = getNativeModule('NativeNavigateModule', {
  changeLanguage: async (_code: string): Promise<unknown> => undefined,
  /** The app store from which the application was installed, such as `googleplay`. */
  getChannelValue: async (): Promise<string> => '',
  checkIsSupportLocation: isLocationServiceOn,
  /** Keys of the installed map applications. */
  getNavigationList: findInstalledMapApplications,
  startNavigate: (
    map: number,
    _ownAddress: string,
    _ownLatitude: string,
    _ownLongitude: string,
    address: string,
    latitude: string,
    longitude: string,
  ): Promise<unknown> => openDirections(map, {address, latitude, longitude}),
  initThirdSDK: async (): Promise<boolean> => true,
  exitApp: (): void => BackHandler.exitApp(),
  getCurrentTimezoneCode: async (): Promise<string> => getTimeZone(),
  /** Returns false if the torch could not be switched. Without the native module, the camera view switches it. */
  changeFlashLight: async (_on: boolean): Promise<boolean> => true,
  startConfig: createCallRecorder('startConfig'),
  startLocalMode: createCallRecorder('startLocalMode'),
});

export const NativeCommonModule = getNativeModule('NativeCommonModule', {
  switchDataCenter: (_key: string, _apiHost: string): unknown => undefined,
});

/** Has no functions, and only sends events. */
export const NativeLifecycleModule = getNativeModule<object | undefined>('NativeLifecycleModule', undefined);

export const WifiLogModule = getNativeModule('WifiLogModule', {
  readLog: async (_maxCount: number): Promise<WifiLog[]> => [],
  removeLog: async (_ids: WifiLog['id'][]): Promise<unknown> => undefined,
});

const positionListeners = new Set<(fix?: NativePosition) => void>();

export const NativeLocationModule = getNativeModule('NativeLocationModule', {
  addEventListener(listener: (fix?: NativePosition) => void): Subscription {
    positionListeners.add(listener);
    return {remove: () => positionListeners.delete(listener)};
  },

  /** Determines the position once, and calls all listeners with it, or with undefined if none is found in time. */
  async startSystemLocation({timeOut}: PositionOptions): Promise<void> {
    const position = await findSystemPosition({accuracy: 'High', timeOut});
    const nativePosition = position && {
      ...position,
      gpsLatitude: position.latitude,
      gpsLongitude: position.longitude,
      address: '',
    };
    for (const listener of [...positionListeners]) listener(nativePosition);
  },
});

/** The native module of the iPhone application. */
export const DeviceManager = getNativeModule('DeviceManager', {
  /**
   * Determines the position of the phone, and passes it to `callback`: latitude, longitude, address, and "1" in
   * mainland China or "2" elsewhere.
   */
  async callbackEvent(callback: (fix?: [number, number, string, string]) => void): Promise<void> {
    const position = await findSystemPosition();
    callback(position && [position.latitude, position.longitude, '', '']);
  },
  getUsableMapApp: findInstalledMapApplications,
  showNavigationToAddress: (
    address: string,
    latitude: string,
    longitude: string,
    _ownLatitude: string,
    _ownLongitude: string,
    map: string,
  ): Promise<unknown> => openDirections(Number(map), {address, latitude, longitude}),
  initThirdSDK: async (): Promise<boolean> => true,
  /** An iPhone application cannot exit, so a final page replaces it. */
  exitApp: (): void => closingPageRef.current?.show(),
  getCurrentTimezoneCode: async (): Promise<string> => getTimeZone(),
  configLogger: createCallRecorder('configLogger'),
  addLocalControlWithSn: createCallRecorder('addLocalControlWithSn'),
  addRemoteControlEvent: createCallRecorder('addRemoteControlEvent'),
});

/** The push service addresses notifications to an alias. Each phone sets the alias of its user. */
export const NativePushModule = getNativeModule('NativePushModule', {
  setAlias: (_alias: string, _sequence: number): Promise<unknown> => doNothing(),
  deleteAlias: (_sequence: number): Promise<unknown> => doNothing(),
  clearBadge: (): Promise<unknown> => doNothing(),
});

const isIphone = Platform.OS === 'ios';
const eventSource = isIphone ? NativeModules.DeviceManager : NativeModules.NativeLifecycleModule;
// On an iPhone, a native module sends events only while it has listeners of its own.
const emitter = isIphone && eventSource ? new NativeEventEmitter(eventSource) : DeviceEventEmitter;

export const nativeEvents = {
  /** Returns a function that removes the listener. */
  addListener<Name extends keyof NativeEvents>(
    name: Name,
    listener: (event: NativeEvents[Name]) => void,
  ): () => void {
    // The iPhone module reports an error for events that it does not support.
    if (isIphone && name === 'Quorvane_Config') return () => undefined;
    const subscription =
      name === 'Quorvane_Resp' && !eventSource
        ? listenToAppState(listener as (event: NativeEvents['Quorvane_Resp']) => void)
        : emitter.addListener(name, listener);
    return () => subscription.remove();
  },
};

/** Replaces the lifecycle events of a missing native module. */
const listenToAppState = (listener: (event: NativeEvents['Quorvane_Resp']) => void): Subscription =>
  AppState.addEventListener('change', state => {
    if (state === 'active') listener({lifecycle: 'onHostResume'});
    if (state === 'background') listener({lifecycle: 'onHostPause'});
  });
