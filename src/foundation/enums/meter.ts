/** What a meter's current transformers (CTs) measure, and in which direction. */
import type {MessageKey} from '@/catalogue';
import {tableOf} from './table';

export type MeterDirectionTypeItem = {
  readonly key: string;
  readonly title: MessageKey | '';
};

export const MeterDirectionType = tableOf<MeterDirectionTypeItem>()({
  FORWARD: {key: 'FORWARD', title: 'meter_direction_type_1'},
  BACKWARD: {key: 'BACKWARD', title: 'meter_direction_type_2'},
  /** Of a CT that measures nothing. */
  NONE: {key: '', title: ''},
});

export type MeterCtTypeItem = {
  readonly key: string;
  /** Shown as it stands, in every language. */
  readonly title: string;
  readonly count: number;
};

/** How many CTs a meter has. An unknown fitting counts as `CT0`. */
export const MeterCtType = tableOf<MeterCtTypeItem>()({
  CT0: {key: 'CT0', title: '', count: 0},
  CT1: {key: 'CT1', title: 'CT1', count: 1},
  CT3: {key: 'CT3', title: 'CT1 ｜ CT2 ｜ CT3', count: 3},
  CT6: {key: 'CT6', title: 'CT1 ｜ CT2 ｜ CT3 ｜ CT4 ｜ CT5 ｜ CT6', count: 6},
});

export type MeterSystemTypeItem = {
  readonly key: string;
  readonly title: MessageKey;
};

export const MeterSystemType = tableOf<MeterSystemTypeItem>()({
  SINGLE_PHASE: {key: 'SINGLE_PHASE', title: 'meter_system_type_1'},
  THREE_PHASE: {key: 'THREE_PHASE', title: 'meter_system_type_2'},
});

export type MeterPositionTypeItem = {
  readonly key: string;
  readonly title: MessageKey;
  /** What a CT put here starts with. Another choice belongs to a copy of the item. */
  readonly direction: MeterDirectionTypeItem;
};

export const MeterPositionType = tableOf<MeterPositionTypeItem>()({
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
