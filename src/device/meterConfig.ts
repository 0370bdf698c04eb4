/**
 * The configuration of the current transformers (CTs) of a meter, as the user edits it and as the service stores it.
 * In a three-phase system, three CTs are configured together and have a common ratio.
 */
import type {MeterConfigRecord, MeterCtRecord, MeterSpecRecord} from '@/domain/devices/services/meters';
import {
  MeterCtType,
  type MeterCtTypeItem,
  MeterDirectionType,
  MeterPositionType,
  type MeterPositionTypeItem,
  MeterSystemType,
  type MeterSystemTypeItem,
} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';

/** The primary and the secondary current in A, as the user has typed them, such as "100" and "5". */
export type CurrentRatio = {in: string; out: string};

export type MeterCtItem = {
  name: string;
  /** What the CT measures, such as the consumption. The user can reverse the default direction of this position. */
  position: MeterPositionTypeItem;
  /** Only for groups of three CTs in a three-phase system. */
  currentRatio?: CurrentRatio;
};

export type MeterCtConfig = {
  /** Usually a key of `MeterSystemType`, but the service may have stored another value. */
  systemType: string;
  singlePhaseCtDataList: MeterCtItem[];
  threePhaseCtDataList: MeterCtItem[];
};

export type MeterFormData = {
  ctType: MeterCtTypeItem;
  /** The phase systems that the meter supports. */
  systems: MeterSystemTypeItem[];
  config: MeterCtConfig;
};

const {SINGLE_PHASE, THREE_PHASE} = MeterSystemType;
const {NONE, GENERATION, CONSUMPTION, UTILITY} = MeterPositionType;
const {FORWARD, BACKWARD} = MeterDirectionType;

const ctFields = ['ct1', 'ct2', 'ct3', 'ct4', 'ct5', 'ct6'] as const;
const defaultPositions = [GENERATION, UTILITY, CONSUMPTION, NONE, NONE, NONE];

const FIRST_GROUP = 'CT1+CT2+CT3';
const SECOND_GROUP = 'CT4+CT5+CT6';
const defaultRatio: CurrentRatio = {in: '1', out: '1'};

/** Returns the stored position with its stored direction. A position without a direction counts as `NONE`. */
function parsePosition(record: MeterCtRecord | null | undefined): MeterPositionTypeItem {
  const position = findItem(MeterPositionType, record?.purpose);
  const direction = [FORWARD, BACKWARD].find(({key}) => key === record?.direction);
  return position && position !== NONE && direction ? {...position, direction} : NONE;
}

const createSinglePhaseRows = (positions: MeterPositionTypeItem[], {count}: MeterCtTypeItem): MeterCtItem[] =>
  positions.slice(0, count).map((position, index) => ({name: `CT${index + 1}`, position}));

function createThreePhaseRows(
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

const createDefaultThreePhaseRows = (ctType: MeterCtTypeItem): MeterCtItem[] =>
  createThreePhaseRows(
    ctType,
    {position: ctType === MeterCtType.CT6 ? GENERATION : UTILITY, currentRatio: defaultRatio},
    {position: UTILITY, currentRatio: defaultRatio},
  );

const toCurrentRatio = (primary: unknown, secondary: unknown): CurrentRatio => ({
  in: String(primary ?? ''),
  out: String(secondary ?? ''),
});

/**
 * Creates the initial values of the form. A phase system without a stored configuration gets the default positions.
 */
export function createMeterFormData(spec: MeterSpecRecord, stored?: MeterConfigRecord): MeterFormData {
  const ctType = findItem(MeterCtType, spec.ctSpec) ?? MeterCtType.CT0;
  const systems = [SINGLE_PHASE, THREE_PHASE].filter(({key}) => spec.meterType?.includes(key));
  // The service returns an empty record for a meter that has not been configured yet.
  const systemType = stored?.type || spec.defaultType || '';
  const config = {
    systemType,
    singlePhaseCtDataList: createSinglePhaseRows(defaultPositions, ctType),
    threePhaseCtDataList: createDefaultThreePhaseRows(ctType),
  };
  if (stored?.type === SINGLE_PHASE.key) {
    const positions = ctFields.map(field => parsePosition(stored[field]));
    config.singlePhaseCtDataList = createSinglePhaseRows(positions, ctType);
  }
  if (stored?.type === THREE_PHASE.key) {
    config.threePhaseCtDataList = createThreePhaseRows(
      ctType,
      {
        position: parsePosition(stored.ct1),
        currentRatio: toCurrentRatio(stored.currentRatioIn, stored.currentRatioOut),
      },
      {
        position: parsePosition(stored.ct2),
        currentRatio: toCurrentRatio(stored.currentRatioIn2, stored.currentRatioOut2),
      },
    );
  }
  return {ctType, systems, config};
}

const toCtRecord = ({position}: MeterCtItem): MeterCtRecord => ({
  direction: position.direction.key || null,
  purpose: position.key || null,
});

const toServiceNumber = (amperes: string | undefined) => normalizeNumberSeparator(amperes);

export function buildMeterConfigRecord(systemType: string, rows: readonly MeterCtItem[]): MeterConfigRecord {
  const record: MeterConfigRecord = {type: systemType};
  rows.forEach((row, index) => {
    record[ctFields[index]!] = toCtRecord(row);
  });
  if (systemType !== THREE_PHASE.key) return record;
  const [first, second] = rows.map(({currentRatio}) => currentRatio);
  return {
    ...record,
    currentRatioIn: toServiceNumber(first?.in),
    currentRatioOut: toServiceNumber(first?.out),
    currentRatioIn2: toServiceNumber(second?.in),
    currentRatioOut2: toServiceNumber(second?.out),
  };
}

export const isKnownPhaseSystem = (systemType: string): boolean =>
  findItem(MeterSystemType, systemType) !== undefined;

/** Returns whether two CTs have the same position, which is not allowed. */
export function hasDuplicatePosition(rows: readonly MeterCtItem[]): boolean {
  const usedPositions = rows.map(({position}) => position.key).filter(key => key !== NONE.key);
  return new Set(usedPositions).size < usedPositions.length;
}

const isPositiveNumber = (amperes: string) => Number(normalizeNumberSeparator(amperes) || NaN) > 0;

/** Returns whether a visible ratio lacks a positive number. The ratio of CTs without a position is hidden. */
export const hasInvalidRatio = (rows: readonly MeterCtItem[]): boolean =>
  rows.some(
    ({position, currentRatio}) =>
      position.key !== NONE.key &&
      currentRatio &&
      !(isPositiveNumber(currentRatio.in) && isPositiveNumber(currentRatio.out)),
  );

/**
 * Divides the primary current by the secondary one and truncates the result to two decimals: "10" / "3" is "3.33".
 */
export function calculateCurrentRatio({in: primary, out: secondary}: CurrentRatio): string {
  if (!isPositiveNumber(secondary)) return '';
  const quotient = Number(normalizeNumberSeparator(primary)) / Number(normalizeNumberSeparator(secondary));
  return Number.isFinite(quotient) ? String(Math.trunc(Number((quotient * 100).toFixed(6))) / 100) : '';
}
