/** The permissions that the application asks for, by the names of their systems, and what a system answers. */
export type AndroidPermission =
  | 'CAMERA'
  | 'READ_EXTERNAL_STORAGE'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'ACCESS_FINE_LOCATION'
  | 'NEARBY_WIFI_DEVICES'
  | 'BLUETOOTH_SCAN'
  | 'BLUETOOTH_CONNECT'
  | 'CALL_PHONE'
  | 'POST_NOTIFICATIONS';

export type IosPermission =
  'CAMERA' | 'PHOTO_LIBRARY' | 'PHOTO_LIBRARY_ADD_ONLY' | 'LOCATION_WHEN_IN_USE' | 'BLUETOOTH_PERIPHERAL';

export type Permission = AndroidPermission | IosPermission;

export const PermissionResult = {
  GRANTED: 'granted',
  /** Refused, or not asked yet: the system may be asked. */
  DENIED: 'denied',
  /** Granted in part: the approximate position instead of the exact one, some pictures instead of all. */
  LIMITED: 'limited',
  /** Refused for good: only the user can change it, in the system's settings. */
  BLOCKED: 'blocked',
  UNAVAILABLE: 'unavailable',
} as const;

export type PermissionAnswer = (typeof PermissionResult)[keyof typeof PermissionResult];
