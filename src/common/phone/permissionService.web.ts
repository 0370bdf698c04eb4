/**
 * A browser asks its user by itself when a function is first used, and has no settings page to open. Only
 * the position is asked for in advance, so that the time of a fix does not run while the user is deciding.
 */
import {PermissionResult, type Permission, type PermissionAnswer} from './permissionNames';

const {GRANTED, DENIED} = PermissionResult;

/** Nobody has to answer the question of a browser, and no browser says that it is still waiting. */
const PATIENCE = 5000;

let isPositionAsked = false;

export const checkWithSystem = async (permission: Permission): Promise<PermissionAnswer> =>
  permission === 'ACCESS_FINE_LOCATION' && !isPositionAsked ? DENIED : GRANTED;

/** Somebody who refuses learns of it from the fix that fails. */
export async function requestFromSystem(permission: Permission): Promise<PermissionAnswer> {
  if (permission === 'ACCESS_FINE_LOCATION') {
    await new Promise<void>(resolve => {
      if (!('geolocation' in navigator)) return resolve();
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        () => resolve(),
        {timeout: PATIENCE},
      );
      setTimeout(resolve, PATIENCE);
    });
    isPositionAsked = true;
  }
  return GRANTED;
}

/** A browser keeps the list by itself, and does not show it. */
export const findGranted = async (): Promise<Permission[]> => [];

export const openSettings = async (): Promise<void> => undefined;
export const hasSettings = false;
