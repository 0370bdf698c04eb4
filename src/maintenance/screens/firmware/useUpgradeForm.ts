import {useState} from 'react';
import {REQUEST_UPGRADE_MODES, REQUEST_UPGRADE_TIMEOUT} from '@/maintenance/firmwareActions';
import type {FirmwarePackage, UpgradeMode} from '@/maintenance/services/firmwareService';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useQuery} from '@/store/useQuery';

const DEFAULT_MINUTES = 20;

/** Accepts 0 to 99 without a leading zero, and an empty text. */
const isValidInput = (text: string) => /^(0|[1-9]\d?)?$/.test(text);

type Device = {deviceId: DeviceId; productId: number | string};

/** The state of the form for an upgrade: the package, the upgrade mode and the timeout. */
export function useUpgradeForm({deviceId, productId}: Device, pack: FirmwarePackage | undefined) {
  const modes = useQuery(REQUEST_UPGRADE_MODES, {productId, deviceId});
  const timeout = useQuery(REQUEST_UPGRADE_TIMEOUT, {deviceId});
  const [enteredMinutes, setEnteredMinutes] = useState<string>();
  // The selected mode, and the package for which it was selected. If the package changes, the mode has to be selected
  // again.
  const [choice, setChoice] = useState<{mode: UpgradeMode; for?: FirmwarePackage}>();

  const {upgradeModeEnable, upgradeModesStatus, upgradeModes = []} = modes.data ?? {};
  const offered = upgradeModes.filter(({modeStatus}) => modeStatus);
  const hasChoice = upgradeModeEnable && upgradeModesStatus && offered.length > 0;

  return {
    pack,
    modes: hasChoice ? offered : undefined,
    mode: choice?.for === pack ? choice?.mode : undefined,
    chooseMode: (mode: UpgradeMode) => setChoice({mode, for: pack}),
    minutes: enteredMinutes ?? String(timeout.data ?? DEFAULT_MINUTES),
    typeMinutes: (text: string) => {
      const minutes = text.replace(/^0(?=\d$)/, '');
      if (isValidInput(minutes)) setEnteredMinutes(minutes);
    },
    /** True until it is known whether the user can select a mode. */
    isLoading: modes.isLoading,
    /** Only set if the modes could not be loaded. */
    reloadModes: modes.hasFailed ? modes.reload : undefined,
  };
}

export type UpgradeForm = ReturnType<typeof useUpgradeForm>;
