/** How severe alerts are, whether they go on, and what their notifications offer. */
import {Constant} from '@/foundation/config/constant';
import {
  AlarmFrequencyType,
  AlarmLevelType,
  AlarmStatusType,
  type AlarmLevelTypeItem,
  type AlarmStatusTypeItem,
} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';

const {REMIND, WARN, FAULT} = AlarmLevelType;
const {ING, RESTORED} = AlarmStatusType;

export const parseAlertLevel = (level: unknown): AlarmLevelTypeItem =>
  itemOf([REMIND, WARN, FAULT], level) ?? AlarmLevelType.ALL;

export const parseAlertStatus = (status: unknown): AlarmStatusTypeItem =>
  itemOf([ING, RESTORED], status) ?? AlarmStatusType.ALL;

/** An alert that is of no known level or status has none that could be named. */
const titleUnless =
  <Item extends AlarmLevelTypeItem | AlarmStatusTypeItem>(all: Item) =>
  (item?: Item): string =>
    item && item !== all ? i18nt(item.title) : Constant.NO_DATA_SHOW;

export const parseAlertLevelTitleNotAll = titleUnless(AlarmLevelType.ALL);
export const parseAlertStatusTitleNotAll = titleUnless(AlarmStatusType.ALL);

/** By which lists of alerts are filtered. */
export const getAlertStatusTabList = (): AlarmStatusTypeItem[] => [AlarmStatusType.ALL, ING, RESTORED];
export const getAlertStatusTabTitleList = (): string[] =>
  getAlertStatusTabList().map(({title}) => i18nt(title));

export const getAlertMessageFrequencyList = () => [
  AlarmFrequencyType.LOW,
  AlarmFrequencyType.MIDDLE,
  AlarmFrequencyType.HIGH,
];

/** How many messages a day are offered as the most. */
export const getAlertMessageLimit = () => [2, 10, 20, 50];
