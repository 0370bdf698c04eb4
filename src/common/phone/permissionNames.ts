/** The permissions that the application requests, with the names of Android and iOS, and their possible statuses. */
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
  /** Refused, or not yet requested. The application can request it again. */
  DENIED: 'denied',
  /** Partly granted: only the approximate position, or only selected pictures. */
  LIMITED: 'limited',
  /** Permanently refused. Only the user can change this, in the system settings. */
  BLOCKED: 'blocked',
  UNAVAILABLE: 'unavailable',
} as const;

export type PermissionStatus = (typeof PermissionResult)[keyof typeof PermissionResult];
