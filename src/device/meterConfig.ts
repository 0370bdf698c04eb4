/**
 * The current transformers (CTs) of a meter as its page edits them, and as the service keeps them. In a three-phase
 * system three CTs are set up together, with the ratio at which they measure.
 */
import type {MeterConfigRecord, MeterCtRecord, MeterSpecRecord} from '@/domain/devices/services/meters';
import {
  MeterCtType,
  MeterDirectionType,
  MeterPositionType,
  MeterSystemType,
  type MeterCtTypeItem,
  type MeterPositionTypeItem,
  type MeterSystemTypeItem,
} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';

/** Amperes, as people type them. */
export type CurrentRatio = {in: string; out: string};

export type MeterCtItem = {
  name: string;
  /** The row's own: its direction may differ from the usual one of the place. */
  position: MeterPositionTypeItem;
  /** Of three CTs together. */
  currentRatio?: CurrentRatio;
};

export type MeterCtConfig = {
  /** The key of a phase system, or whatever else the service has kept. */
  systemType: string;
  singlePhaseCtDataList: MeterCtItem[];
  threePhaseCtDataList: MeterCtItem[];
};

export type MeterModel = {
  ctType: MeterCtTypeItem;
  /** The phase systems that the meter can measure. */
  systems: MeterSystemTypeItem[];
  config: MeterCtConfig;
};

const {SINGLE_PHASE, THREE_PHASE} = MeterSystemType;
const {NONE, GENERATION, CONSUMPTION, UTILITY} = MeterPositionType;
const {FORWARD, BACKWARD} = MeterDirectionType;

const ctFields = ['ct1', 'ct2', 'ct3', 'ct4', 'ct5', 'ct6'] as const;
const usualPositions = [GENERATION, UTILITY, CONSUMPTION, NONE, NONE, NONE];

const FIRST_GROUP = 'CT1+CT2+CT3';
const SECOND_GROUP = 'CT4+CT5+CT6';
const plainRatio: CurrentRatio = {in: '1', out: '1'};

/** A place without a direction says nothing, so it counts as none. */
function positionOf(record: MeterCtRecord | null | undefined): MeterPositionTypeItem {
  const position = itemOf(MeterPositionType, record?.purpose);
  const direction = [FORWARD, BACKWARD].find(({key}) => key === record?.direction);
  return position && position !== NONE && direction ? {...position, direction} : NONE;
}

const singleRows = (positions: MeterPositionTypeItem[], {count}: MeterCtTypeItem): MeterCtItem[] =>
  positions.slice(0, count).map((position, index) => ({name: `CT${index + 1}`, position}));

function groups(
  {count}: MeterCtTypeItem,
  first: Omit<MeterCtItem, 'name'>,
  second: Omit<MeterCtItem, 'name'>,
) {
  const both = [
    {name: FIRST_GROUP, ...first},
    {name: SECOND_GROUP, ...second},
  ];
  return both.slice(0, Math.floor(count / 3));
}

const usualGroups = (ctType: MeterCtTypeItem): MeterCtItem[] =>
  groups(
    ctType,
    {position: ctType === MeterCtType.CT6 ? GENERATION : UTILITY, currentRatio: plainRatio},
    {position: UTILITY, currentRatio: plainRatio},
  );

const ratioOf = (into: unknown, out: unknown): CurrentRatio => ({
  in: String(into ?? ''),
  out: String(out ?? ''),
});

/** What the page begins with. Where nothing is stored for a phase system, the usual places are proposed. */
export function meterModelOf(spec: MeterSpecRecord, stored?: MeterConfigRecord): MeterModel {
  const ctType = itemOf(MeterCtType, spec.ctSpec) ?? MeterCtType.CT0;
  const systems = [SINGLE_PHASE, THREE_PHASE].filter(({key}) => spec.meterType?.includes(key));
  // A meter that nobody has set up has an empty record.
  const systemType = stored?.type || spec.defaultType || '';
  const config = {
    systemType,
    singlePhaseCtDataList: singleRows(usualPositions, ctType),
    threePhaseCtDataList: usualGroups(ctType),
  };
  if (stored?.type === SINGLE_PHASE.key) {
    const positions = ctFields.map(field => positionOf(stored[field]));
    config.singlePhaseCtDataList = singleRows(positions, ctType);
  }
  if (stored?.type === THREE_PHASE.key) {
    config.threePhaseCtDataList = groups(
      ctType,
      {
        position: positionOf(stored.ct1),
        currentRatio: ratioOf(stored.currentRatioIn, stored.currentRatioOut),
      },
      {
        position: positionOf(stored.ct2),
        currentRatio: ratioOf(stored.currentRatioIn2, stored.currentRatioOut2),
      },
    );
  }
  return {ctType, systems, config};
}

const recordOf = ({position}: MeterCtItem): MeterCtRecord => ({
  direction: position.direction.key || null,
  purpose: position.key || null,
});

/** Text with a point before the decimals, whatever has been typed. */
const sent = (amperes: string | undefined) => normalizeNumberSeparator(amperes);

export function meterRecordOf(systemType: string, rows: readonly MeterCtItem[]): MeterConfigRecord {
  const record: MeterConfigRecord = {type: systemType};
  rows.forEach((row, index) => {
    record[ctFields[index]!] = recordOf(row);
  });
  if (systemType !== THREE_PHASE.key) return record;
  const [first, second] = rows.map(({currentRatio}) => currentRatio);
  return {
    ...record,
    currentRatioIn: sent(first?.in),
    currentRatioOut: sent(first?.out),
    currentRatioIn2: sent(second?.in),
    currentRatioOut2: sent(second?.out),
  };
}

export const isPhaseSystem = (systemType: string): boolean =>
  itemOf(MeterSystemType, systemType) !== undefined;

/** One place can be measured once only. */
export function hasPlaceTwice(rows: readonly MeterCtItem[]): boolean {
  const places = rows.map(({position}) => position.key).filter(key => key !== NONE.key);
  return new Set(places).size < places.length;
}

const isAmperage = (amperes: string) => Number(normalizeNumberSeparator(amperes) || NaN) > 0;

/** Whether a ratio that is shown is none. Groups that measure nothing show none. */
export const isRatioMissing = (rows: readonly MeterCtItem[]): boolean =>
  rows.some(
    ({position, currentRatio}) =>
      position.key !== NONE.key &&
      currentRatio &&
      !(isAmperage(currentRatio.in) && isAmperage(currentRatio.out)),
  );

/** What a ratio comes to, with two decimals at most, cut and not rounded. */
export function ratioQuotient({in: into, out}: CurrentRatio): string {
  if (!isAmperage(out)) return '';
  const quotient = Number(normalizeNumberSeparator(into)) / Number(normalizeNumberSeparator(out));
  return Number.isFinite(quotient) ? String(Math.trunc(Number((quotient * 100).toFixed(6))) / 100) : '';
}
