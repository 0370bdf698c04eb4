/** Severities and statuses of alerts, and the options for alert notifications. */
import {Constant} from '@/foundation/config/constant';
import {
  AlarmFrequencyType,
  AlarmLevelType,
  type AlarmLevelTypeItem,
  AlarmStatusType,
  type AlarmStatusTypeItem,
} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';

const {REMIND, WARN, FAULT} = AlarmLevelType;
const {ING, RESTORED} = AlarmStatusType;

export const parseAlertLevel = (level: unknown): AlarmLevelTypeItem =>
  findItem([REMIND, WARN, FAULT], level) ?? AlarmLevelType.ALL;

export const parseAlertStatus = (status: unknown): AlarmStatusTypeItem =>
  findItem([ING, RESTORED], status) ?? AlarmStatusType.ALL;

/**
 * Creates a function that returns the title of a severity or status. For the entry `all`, which also stands for unknown
 * ones, it returns "--".
 */
const createTitleGetter =
  <Item extends AlarmLevelTypeItem | AlarmStatusTypeItem>(all: Item) =>
  (item?: Item): string =>
    item && item !== all ? i18nt(item.title) : Constant.NO_DATA_SHOW;

export const parseAlertLevelTitleNotAll = createTitleGetter(AlarmLevelType.ALL);
export const parseAlertStatusTitleNotAll = createTitleGetter(AlarmStatusType.ALL);

/** The statuses by which users can filter a list of alerts. */
export const getAlertStatusTabList = (): AlarmStatusTypeItem[] => [AlarmStatusType.ALL, ING, RESTORED];
export const getAlertStatusTabTitleList = (): string[] =>
  getAlertStatusTabList().map(({title}) => i18nt(title));

export const getAlertMessageFrequencyList = () => [
  AlarmFrequencyType.LOW,
  AlarmFrequencyType.MIDDLE,
  AlarmFrequencyType.HIGH,
];

/** The options for the maximum number of notifications per day. */
export const getAlertMessageLimit = () => [2, 10, 20, 50];
