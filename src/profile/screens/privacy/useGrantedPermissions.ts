import {useEffect, useEffectEvent, useState} from 'react';
import {getSupportedPermissions} from '@/common/phone/getSupportedPermissions';
import {findGrantedPermissions, type Permission} from '@/common/phone/permissions';
import {nativeEvents} from '@/foundation/platform/nativeModules';

/**
 * Returns the permissions that the system has granted, or undefined until they are loaded. Reloads them when the user
 * returns to the application, possibly from the system settings.
 */
export function useGrantedPermissions(): Permission[] | undefined {
  const [granted, setGranted] = useState<Permission[]>();

  const loadGranted = useEffectEvent(
    () => void findGrantedPermissions(getSupportedPermissions()).then(setGranted),
  );
  useEffect(() => {
    loadGranted();
    return nativeEvents.addListener('Quorvane_Resp', ({lifecycle}) => {
      if (lifecycle === 'onHostResume') loadGranted();
    });
  }, []);

  return granted;
}
