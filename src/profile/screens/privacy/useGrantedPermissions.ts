/** What the system has granted, read anew whenever the user comes back from its settings. */
import {useEffect, useEffectEvent, useState} from 'react';
import {knownPermissions} from '@/common/phone/knownPermissions';
import {findGranted, type Permission} from '@/common/phone/permissions';
import {nativeEvents} from '@/foundation/platform/nativeModules';

/** Undefined until the system has answered. */
export function useGrantedPermissions(): Permission[] | undefined {
  const [granted, setGranted] = useState<Permission[]>();

  const read = useEffectEvent(() => void findGranted(knownPermissions()).then(setGranted));
  useEffect(() => {
    read();
    return nativeEvents.addListener('Quorvane_Resp', ({lifecycle}) => {
      if (lifecycle === 'onHostResume') read();
    });
  }, []);

  return granted;
}
