/** The steps of a running upgrade. The service only sends the progress in percent. */
import type {MessageKey} from '@/catalogue';

export type FirmwareStepStatus = 'waiting' | 'running' | 'done';

/** A step is running until the progress exceeds its `end`, in percent. At 100 %, all steps are done. */
const steps: {title: MessageKey; end: number}[] = [
  {title: 'firmware_code_receive_success', end: 0},
  {title: 'firmware_file_download_success', end: 10},
  {title: 'firmware_file_check_success', end: 30},
  {title: 'firmware_file_transfer_success', end: 90},
  {title: 'firmware_check_update_result', end: 100},
];

/** Returns the steps with their status for a progress of 0 to 100. */
export const getUpgradeSteps = (progress: number) =>
  steps.map(({title, end}, index) => {
    const begin = steps[index - 1]?.end ?? -Infinity;
    const isDone = progress > end || progress >= 100;
    const status: FirmwareStepStatus = isDone ? 'done' : progress > begin ? 'running' : 'waiting';
    return {title, status};
  });
