/** The steps of an upgrade. The order service only says how far it is in percent. */
import type {MessageKey} from '@/catalogue';

export type FirmwareStepStatus = 'waiting' | 'running' | 'done';

/** Each step lasts until the progress is above its `end`, the last one until all is done. */
const steps: {title: MessageKey; end: number}[] = [
  {title: 'firmware_code_receive_success', end: 0},
  {title: 'firmware_file_download_success', end: 10},
  {title: 'firmware_file_check_success', end: 30},
  {title: 'firmware_file_transfer_success', end: 90},
  {title: 'firmware_check_update_result', end: 100},
];

export const stepsAt = (progress: number) =>
  steps.map(({title, end}, index) => {
    const begin = steps[index - 1]?.end ?? -Infinity;
    const isDone = progress > end || progress >= 100;
    const status: FirmwareStepStatus = isDone ? 'done' : progress > begin ? 'running' : 'waiting';
    return {title, status};
  });
