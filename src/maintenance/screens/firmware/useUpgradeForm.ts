/** What the next upgrade of a device is to be: its package, how that is sent, and how long it may take. */
import {useState} from 'react';
import {REQUEST_UPGRADE_MODES, REQUEST_UPGRADE_TIMEOUT} from '@/maintenance/firmwareActions';
import type {FirmwarePackage, UpgradeMode} from '@/maintenance/services/firmwareService';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAnswer} from '@/store/useAnswer';

const USUAL_MINUTES = 20;

/** At most two digits, without a leading zero. */
const isMinutes = (text: string) => /^(0|[1-9]\d?)?$/.test(text);

type Device = {deviceId: DeviceId; productId: number | string};

export function useUpgradeForm({deviceId, productId}: Device, pack: FirmwarePackage | undefined) {
  const modes = useAnswer(REQUEST_UPGRADE_MODES, {productId, deviceId});
  const timeout = useAnswer(REQUEST_UPGRADE_TIMEOUT, {deviceId});
  const [typed, setTyped] = useState<string>();
  // Each package is sent in a way of its own.
  const [choice, setChoice] = useState<{mode: UpgradeMode; for?: FirmwarePackage}>();

  const {upgradeModeEnable, upgradeModesStatus, upgradeModes = []} = modes.data ?? {};
  const offered = upgradeModes.filter(({modeStatus}) => modeStatus);
  const hasChoice = upgradeModeEnable && upgradeModesStatus && offered.length > 0;

  return {
    pack,
    modes: hasChoice ? offered : undefined,
    mode: choice?.for === pack ? choice?.mode : undefined,
    chooseMode: (mode: UpgradeMode) => setChoice({mode, for: pack}),
    minutes: typed ?? String(timeout.data ?? USUAL_MINUTES),
    typeMinutes: (text: string) => {
      const minutes = text.replace(/^0(?=\d$)/, '');
      if (isMinutes(minutes)) setTyped(minutes);
    },
    /** Whether there is a choice is not known yet, or could not be had. */
    isLoading: modes.isLoading,
    reloadModes: modes.hasFailed ? modes.reload : undefined,
  };
}

export type UpgradeForm = ReturnType<typeof useUpgradeForm>;
