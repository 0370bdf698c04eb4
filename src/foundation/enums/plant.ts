/** Types, grid connection, states and owners of plants. */
import type {MessageKey} from '@/catalogue';
import {ColorPalette} from '@/theme/palette';
import {createTable} from './table';

/** An option of a filter or a form. `ALL` means "no filter", and is never the value of a plant. */
export type PlantOption = {
  readonly key: string;
  readonly title: MessageKey;
};

/** Where a plant is installed. */
export const PlantType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_type_0'},
  HOUSE_ROOF: {key: 'HOUSE_ROOF', title: 'plant_type_1'},
  COMMERCIAL_ROOF: {key: 'COMMERCIAL_ROOF', title: 'plant_type_2'},
  INDUSTRIAL_ROOF: {key: 'INDUSTRIAL_ROOF', title: 'plant_type_3'},
  GROUND: {key: 'GROUND', title: 'plant_type_12'},
  WATER: {key: 'WATER', title: 'plant_type_5'},
  MOUNTAIN: {key: 'MOUNTAIN', title: 'plant_type_6'},
  FISHPOND: {key: 'FISHPOND', title: 'plant_type_7'},
  FARMLAND: {key: 'FARMLAND', title: 'plant_type_8'},
  CENTRALIZED: {key: 'CENTRALIZED', title: 'plant_type_9'},
  DECENTRALIZED: {key: 'DECENTRALIZED', title: 'plant_type_10'},
  CENTRALIZED_SEA: {key: 'CENTRALIZED_SEA', title: 'plant_type_11'},
});

/** The cards and sections on the summary page of a plant. */
export const PlantGridTypeContent = {
  history: 'history',
  saveEnergy: 'saveEnergy',
  flow: 'flow',
  powerRealTime: 'powerRealTime',
  usePowerRealTime: 'usePowerRealTime',
  gridPower: 'gridPower',
  chargePower: 'chargePower',
  analysePower: 'analysePower',
} as const;

export type PlantSection = keyof typeof PlantGridTypeContent;

/**
 * A card with totals of a plant. A flag such as `isGenDataFromDevice` is true if the devices send the total, and false
 * if the service calculates it. The flags are set in a copy of the card for each plant.
 */
export type PlantCardConfig = {
  readonly type: PlantSection;
  readonly title?: MessageKey;
  readonly isGenDataFromDevice?: boolean;
  readonly isUsageDataFromDevice?: boolean;
  readonly isGridDataFromDevice?: boolean;
  readonly isBuyDataFromDevice?: boolean;
  readonly isChargeDataFromDevice?: boolean;
  readonly isDischargeDataFromDeivce?: boolean;
};

const productionUntitled: PlantCardConfig = {type: 'powerRealTime', isGenDataFromDevice: false};
const production: PlantCardConfig = {...productionUntitled, title: 'grid_type_power_generation'};
const consumption: PlantCardConfig = {
  type: 'usePowerRealTime',
  title: 'meter_position_type_2',
  isUsageDataFromDevice: false,
};
const grid: PlantCardConfig = {
  type: 'gridPower',
  title: 'meter_position_type_3',
  isGridDataFromDevice: false,
  isBuyDataFromDevice: false,
};
const storage: PlantCardConfig = {
  type: 'chargePower',
  title: 'grid_type_storage',
  isChargeDataFromDevice: false,
  isDischargeDataFromDeivce: false,
};

export type PlantGridTypeItem = PlantOption & {
  readonly carousel?: readonly PlantCardConfig[];
  /** The sections below the cards. */
  readonly content?: readonly PlantSection[];
};

/** How a plant is connected to the grid. This determines the cards and sections of its summary page. */
export const PlantGridType = createTable<PlantGridTypeItem>()({
  ALL: {key: '', title: 'plant_grid_type_0'},
  // The catalogue has no text for this title, so the message key is shown.
  OFF_GRID: {
    key: 'OFF_GRID',
    title: 'plant_grid_type_3' as MessageKey,
    carousel: [productionUntitled],
    content: ['history', 'saveEnergy'],
  },
  GROUND_FULLY: {
    key: 'GROUND_FULLY',
    title: 'plant_grid_type_5',
    carousel: [productionUntitled],
    content: ['history', 'saveEnergy'],
  },
  CENTRALIZED_FULLY: {
    key: 'CENTRALIZED_FULLY',
    title: 'plant_grid_type_6',
    carousel: [productionUntitled],
    content: ['history', 'saveEnergy'],
  },
  GEN_GRID: {
    key: 'DISTRIBUTED_FULLY',
    title: 'plant_grid_type_1',
    carousel: [production],
    content: ['history', 'saveEnergy'],
  },
  GEN_GRID_USE: {
    key: 'EXCESS',
    title: 'plant_grid_type_2',
    carousel: [production, consumption, grid],
    content: ['history', 'analysePower', 'saveEnergy'],
  },
  GEN_GRID_USE_BTR: {
    key: 'BATTERY_BACKUP',
    title: 'plant_grid_type_4',
    carousel: [production, storage, grid, consumption],
    content: ['history', 'analysePower', 'saveEnergy'],
  },
});

/** The direction of the grid's or the battery's energy flow in the diagram. */
export const PlantDirection = {left: 'left', right: 'right'} as const;

/** The energy source of a plant. */
export const PlantEnergyType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_energy_type_0'},
  PV: {key: 'PV', title: 'plant_energy_type_1'},
  WIND: {key: 'WIND', title: 'plant_energy_type_2'},
  WATER: {key: 'WATER', title: 'plant_energy_type_3'},
});

/**
 * How the electricity of a plant is used. `WITH_SALE` is the form option for the stored value `FULLY_EXCESS`, so both
 * have the same key.
 */
export const PlantOperationType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_operation_type_0'},
  FULLY: {key: 'FULLY', title: 'plant_operation_type_1'},
  EXCESS: {key: 'EXCESS', title: 'plant_operation_type_2'},
  BATTERY_BACKUP: {key: 'BATTERY_BACKUP', title: 'plant_operation_type_3'},
  OFF_BATTERY_BACKUP: {key: 'OFF_BATTERY_BACKUP', title: 'plant_operation_type_4'},
  FULLY_EXCESS: {key: 'FULLY_EXCESS', title: 'plant_operation_type_5'},
  WITH_SALE: {key: 'FULLY_EXCESS', title: 'plant_operation_type_6'},
});

export type PlantStatusItem = PlantOption & {
  readonly icon: string;
  readonly iconColor: string;
};

/** Whether the devices of a plant are online. */
export const PlantCommStatusType = createTable<PlantStatusItem>()({
  ALL: {key: '', icon: '', iconColor: '', title: 'plant_comm_status_0'},
  NORMAL: {
    key: 'NORMAL',
    icon: 'on-line',
    iconColor: ColorPalette.plant_normal_color,
    title: 'PlantListCell_331_1_0',
  },
  NO_DEVICE: {
    key: 'NO_DEVICE',
    icon: 'jiruzhong',
    iconColor: ColorPalette.plant_no_device_color,
    title: 'plant_comm_status_2',
  },
  ALL_OFFLINE: {
    key: 'ALL_OFFLINE',
    icon: 'off-line',
    iconColor: ColorPalette.plant_all_offline_color,
    title: 'plant_comm_status_3',
  },
  PARTIAL_OFFLINE: {
    key: 'PARTIAL_OFFLINE',
    icon: 'a-Partiallyoffline',
    iconColor: ColorPalette.plant_partial_offline_color,
    title: 'plant_comm_status_4',
  },
});

/** Whether a plant has active alerts. */
export const PlantAlertStatusType = createTable<PlantStatusItem>()({
  ALL: {key: '', icon: '', iconColor: '', title: 'plant_alert_status_0'},
  NORMAL: {
    key: 'NORMAL',
    icon: 'meiyoubaojing',
    iconColor: ColorPalette.plant_no_alert_color,
    title: 'plant_alert_status_1',
  },
  ALERTING: {
    key: 'ALERTING',
    icon: 'youbaojing',
    iconColor: ColorPalette.plant_alerting_color,
    title: 'plant_alert_status_2',
  },
});

export type PlantSourceTypeItem = {
  readonly key: number | string;
  readonly title: MessageKey;
};

/** The options for filtering plants by their owner. A request for all plants does not contain this filter. */
export const PlantSourceType = createTable<PlantSourceTypeItem>()({
  ALL: {key: '', title: 'plant_source_type_0'},
  CREATED_BY_MYSELF: {key: 0, title: 'plant_source_type_1'},
  AUTHORIZED_2_ME: {key: 1, title: 'plant_source_type_2'},
});

/** Whether a plant feeds electricity into the grid or purchases it. */
export const PlantGridStatusType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_grid_status_0'},
  STATIC: {key: 'STATIC', title: 'plant_grid_status_1'},
  GRID_CONNECTED: {key: 'GRID_CONNECTED', title: 'plant_grid_status_2'},
  PURCHASE: {key: 'PURCHASE', title: 'plant_grid_status_3'},
  UNKNOWN: {key: 'UNKNOWN', title: 'plant_grid_status_4'},
});

/** Whether the battery charges or discharges. */
export const PlantBatteryStatusType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_battery_status_0'},
  STATIC: {key: 'STATIC', title: 'plant_battery_status_1'},
  CHARGE: {key: 'CHARGE', title: 'plant_battery_status_2'},
  DISCHARGE: {key: 'DISCHARGE', title: 'plant_battery_status_3'},
  UNKNOWN: {key: 'UNKNOWN', title: 'plant_battery_status_4'},
});

/** Whether the plant produces electricity. The keys are texts, not booleans. */
export const PlantProductionStatusType = createTable<PlantOption>()({
  ALL: {key: '', title: 'plant_production_status_0'},
  PRODUCTION: {key: 'true', title: 'plant_production_status_1'},
  NOT_PRODUCTION: {key: 'false', title: 'plant_production_status_2'},
});

/**
 * Whether a part of a plant produces or consumes electricity. The catalogue only has a text for `ALL`. For the others,
 * the message key is shown.
 */
export const SubsystemType = createTable<PlantOption>()({
  ALL: {key: '', title: 'subsystem_type_0'},
  GENERATION: {key: 'GENERATION', title: 'subsystem_type_1' as MessageKey},
  CONSUMPTION: {key: 'CONSUMPTION', title: 'subsystem_type_2' as MessageKey},
});

// The options of forms and filters. The first option of a form is its default.

export const getPlantTypeList = (): PlantOption[] => [
  PlantType.HOUSE_ROOF,
  PlantType.COMMERCIAL_ROOF,
  PlantType.INDUSTRIAL_ROOF,
  PlantType.GROUND,
];

export const getPlantGridTypeList = (): PlantGridTypeItem[] => [
  PlantGridType.GEN_GRID,
  PlantGridType.GEN_GRID_USE,
  PlantGridType.GEN_GRID_USE_BTR,
];

export const getPlantOperationTypeList = (): PlantOption[] => [
  PlantOperationType.FULLY,
  PlantOperationType.EXCESS,
  PlantOperationType.WITH_SALE,
];

export const getPlantEnergyTypeList = (): PlantOption[] => [PlantEnergyType.PV];

/** Returns the energy types for requests for lists of plants. */
export const getPlantEnergyFilterList = (): string[] => [PlantEnergyType.PV.key];

export const getPlantCommStatusList = (): PlantStatusItem[] => [
  PlantCommStatusType.NORMAL,
  PlantCommStatusType.NO_DEVICE,
  PlantCommStatusType.ALL_OFFLINE,
  PlantCommStatusType.PARTIAL_OFFLINE,
];

export const getPlantAlertStatusList = (): PlantStatusItem[] => [
  PlantAlertStatusType.NORMAL,
  PlantAlertStatusType.ALERTING,
];

export const getPlantGridStatusList = (): PlantOption[] => [
  PlantGridStatusType.STATIC,
  PlantGridStatusType.GRID_CONNECTED,
  PlantGridStatusType.PURCHASE,
  PlantGridStatusType.UNKNOWN,
];

export const getPlantBatteryStatusList = (): PlantOption[] => [
  PlantBatteryStatusType.STATIC,
  PlantBatteryStatusType.CHARGE,
  PlantBatteryStatusType.DISCHARGE,
  PlantBatteryStatusType.UNKNOWN,
];

export const getPlantProductionStatusList = (): PlantOption[] => [
  PlantProductionStatusType.PRODUCTION,
  PlantProductionStatusType.NOT_PRODUCTION,
];

export const getPlantSourceTypeList = (): PlantSourceTypeItem[] => [
  PlantSourceType.CREATED_BY_MYSELF,
  PlantSourceType.AUTHORIZED_2_ME,
];

export const getSubsystemTypeList = (): PlantOption[] => [
  SubsystemType.GENERATION,
  SubsystemType.CONSUMPTION,
];
