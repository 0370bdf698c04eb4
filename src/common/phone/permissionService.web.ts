/**
 * Browsers prompt the user automatically when a function is first used, and have no settings page that could be opened.
 * Only the position is requested in advance, because its timeout would otherwise start before the user has decided.
 */
import {type Permission, PermissionResult, type PermissionStatus} from './permissionNames';

const {GRANTED, DENIED} = PermissionResult;

/** Milliseconds. Users can ignore the prompt, and the browser does not report that it is still open. */
const PROMPT_TIMEOUT = 5000;

let hasRequestedPosition = false;

export const checkSystemPermission = async (permission: Permission): Promise<PermissionStatus> =>
  permission === 'ACCESS_FINE_LOCATION' && !hasRequestedPosition ? DENIED : GRANTED;

/** Returns `granted` even after a refusal. The user then sees the message that the position was not found. */
export async function requestSystemPermission(permission: Permission): Promise<PermissionStatus> {
  if (permission === 'ACCESS_FINE_LOCATION') {
    await new Promise<void>(resolve => {
      if (!('geolocation' in navigator)) return resolve();
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        () => resolve(),
        {timeout: PROMPT_TIMEOUT},
      );
      setTimeout(resolve, PROMPT_TIMEOUT);
    });
    hasRequestedPosition = true;
  }
  return GRANTED;
}

/** Browsers show the granted permissions in their own settings. */
export const findGrantedPermissions = async (): Promise<Permission[]> => [];

export const openSystemSettings = async (): Promise<void> => undefined;
export const hasSystemSettings = false;
