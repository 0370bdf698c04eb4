/** Number, position and direction of the current transformers (CTs) of a meter. */
import type {MessageKey} from '@/catalogue';
import {createTable} from './table';

export type MeterDirectionTypeItem = {
  readonly key: string;
  readonly title: MessageKey | '';
};

export const MeterDirectionType = createTable<MeterDirectionTypeItem>()({
  FORWARD: {key: 'FORWARD', title: 'meter_direction_type_1'},
  BACKWARD: {key: 'BACKWARD', title: 'meter_direction_type_2'},
  /** The direction of a CT that is not in use. */
  NONE: {key: '', title: ''},
});

export type MeterCtTypeItem = {
  readonly key: string;
  /** Shown without translation. */
  readonly title: string;
  readonly count: number;
};

/** The number of CTs of a meter. An unknown value is treated as `CT0`. */
export const MeterCtType = createTable<MeterCtTypeItem>()({
  CT0: {key: 'CT0', title: '', count: 0},
  CT1: {key: 'CT1', title: 'CT1', count: 1},
  CT3: {key: 'CT3', title: 'CT1 ｜ CT2 ｜ CT3', count: 3},
  CT6: {key: 'CT6', title: 'CT1 ｜ CT2 ｜ CT3 ｜ CT4 ｜ CT5 ｜ CT6', count: 6},
});

export type MeterSystemTypeItem = {
  readonly key: string;
  readonly title: MessageKey;
};

export const MeterSystemType = createTable<MeterSystemTypeItem>()({
  SINGLE_PHASE: {key: 'SINGLE_PHASE', title: 'meter_system_type_1'},
  THREE_PHASE: {key: 'THREE_PHASE', title: 'meter_system_type_2'},
});

export type MeterPositionTypeItem = {
  readonly key: string;
  readonly title: MessageKey;
  /**
   * The default direction of a CT in this position. The meter form replaces it in a copy if the user selects the other
   * direction.
   */
  readonly direction: MeterDirectionTypeItem;
};

export const MeterPositionType = createTable<MeterPositionTypeItem>()({
  NONE: {key: '', title: 'device207', direction: MeterDirectionType.NONE},
  GENERATION: {
    key: 'GENERATION',
    title: 'meter_position_type_1',
    direction: MeterDirectionType.FORWARD,
  },
  CONSUMPTION: {
    key: 'CONSUMPTION',
    title: 'meter_position_type_2',
    direction: MeterDirectionType.FORWARD,
  },
  UTILITY: {key: 'UTILITY', title: 'meter_position_type_3', direction: MeterDirectionType.BACKWARD},
  BATTERY: {key: 'BATTERY', title: 'meter_position_type_4', direction: MeterDirectionType.FORWARD},
});
