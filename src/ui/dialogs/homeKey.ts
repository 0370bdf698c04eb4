import type {MessageKey} from '@/catalogue';
import {scaleSize} from '@/theme/screen';

export type OverviewCardType = {
  key: 'PLANT_STATUS_BRIEFING' | 'OVERRALL_POWER_HISTORY' | 'OVERRALL_POWER_OVERVIEW';
  title: MessageKey;
  /** The `panelId` of the card in requests and responses. */
  id: number;
  /** The height of the card on the overview page, in points. */
  height: number;
};

/** The cards that users can add to the overview page of the organisation view. */
export const HomeKey = {
  PLANT_STATUS_BRIEFING: {
    key: 'PLANT_STATUS_BRIEFING',
    title: 'homeKey_129_1_0',
    id: 14,
    height: scaleSize(194),
  },
  OVERRALL_POWER_HISTORY: {
    key: 'OVERRALL_POWER_HISTORY',
    title: 'homeKey_129_1_2',
    id: 15,
    height: scaleSize(386),
  },
  OVERRALL_POWER_OVERVIEW: {
    key: 'OVERRALL_POWER_OVERVIEW',
    title: 'homeKey_129_1_1',
    id: 16,
    height: scaleSize(268),
  },
} as const satisfies {[Key in OverviewCardType['key']]: OverviewCardType & {key: Key}};
