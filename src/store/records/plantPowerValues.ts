/*
 * Builds the starting content of six groups of figures in the plant detail state: production, use,
 * grid, purchase, charge and discharge. Each group pairs translated labels with values that are
 * still unknown, so the labels have their text before any figures arrive.
 * `createInitialPlantDetail` spreads the result into its state, which puts the groups at the top
 * level beside the plain fields. The labels are looked up during the call, so a state that already
 * exists keeps its texts when the language changes, until the groups are created again.
 */
import type {PlantOption} from '@/foundation/enums/plant';
import {i18nt} from '@/foundation/i18n/i18n';

/**
 * The casts to this type below matter because `PowerValues` is inferred from the initial object.
 * Without them `dayPower` would be typed by its initial null and `capacity` by its initial text
 * "--", and a later number such as 12.5 would not fit either.
 */
type Value = string | number | null;

/** The initial value of the fields that are null until the real-time data of the plant are loaded. */
const unknownValue = null as Value;

/**
 * Returns the initial value of a state, such as that of the battery. `text` is shown until the real-time data are
 * loaded.
 */
const unknownState = (text: string) => text as string | PlantOption;

/** Creates the power values of a plant page, with labels in the current language. */
export const createInitialPowerValues = () => ({
  realTimePowerView: {
    powerLab: i18nt('reducer_plantDetail_364_1_0'),
    power: unknownValue,
    capacityLab: i18nt('reducer_plantDetail_364_1_1'),
    capacity: '--' as Value,
    capacityUnit: '',
    dayPowerLab: i18nt('reducer_plantDetail_364_1_2'),
    dayPower: unknownValue,
    monthPowerLab: i18nt('reducer_plantDetail_364_1_3'),
    monthPower: unknownValue,
    yearPowerLab: i18nt('reducer_plantDetail_364_1_4'),
    yearPower: unknownValue,
    amassPowerLab: i18nt('reducer_plantDetail_364_1_5'),
    amassPower: unknownValue,
    percent: unknownValue,
  },
  usePowerView: {
    useLab: i18nt('reducer_plantDetail_364_1_6'),
    usePower: unknownValue,
    dayUseLab: i18nt('reducer_plantDetail_364_1_7'),
    dayUsePower: unknownValue,
    monthUseLab: i18nt('reducer_plantDetail_364_1_8'),
    monthUsePower: unknownValue,
    yearUseLab: i18nt('reducer_plantDetail_364_1_9'),
    yearUsePower: unknownValue,
    amassUseLab: i18nt('reducer_plantDetail_364_1_10'),
    amassUsePower: unknownValue,
  },
  gridPowerView: {
    gridLab: i18nt('reducer_plantDetail_364_1_11'),
    gridPower: unknownValue,
    dayGridLab: i18nt('reducer_plantDetail_364_1_12'),
    dayGridPower: unknownValue,
    monthGridLab: i18nt('reducer_plantDetail_364_1_13'),
    monthGridPower: unknownValue,
    yearGridLab: i18nt('reducer_plantDetail_364_1_14'),
    yearGridPower: unknownValue,
    amassGridLab: i18nt('reducer_plantDetail_364_1_15'),
    amassGridPower: unknownValue,
    wireStatus: unknownState(i18nt('reducer_plantDetail_364_1_16')),
    direction: unknownValue,
  },
  buyPowerView: {
    dayBuyLab: i18nt('reducer_plantDetail_364_1_17'),
    dayBuyPower: unknownValue,
    monthBuyLab: i18nt('reducer_plantDetail_364_1_18'),
    monthBuyPower: unknownValue,
    yearBuyLab: i18nt('reducer_plantDetail_364_1_19'),
    yearBuyPower: unknownValue,
    amassBuyLab: i18nt('reducer_plantDetail_364_1_20'),
    amassBuyPower: unknownValue,
  },
  chargePowerView: {
    chargeLab: i18nt('reducer_plantDetail_364_1_21'),
    chargePower: unknownValue,
    dayChargeLab: i18nt('reducer_plantDetail_364_1_22'),
    dayChargePower: unknownValue,
    monthChargeLab: i18nt('reducer_plantDetail_364_1_23'),
    monthChargePower: unknownValue,
    yearChargeLab: i18nt('reducer_plantDetail_364_1_24'),
    yearChargePower: unknownValue,
    amassChargeLab: i18nt('reducer_plantDetail_364_1_25'),
    amassChargePower: unknownValue,
    batteryStatus: unknownState(i18nt('reducer_plantDetail_364_1_26')),
    direction: unknownValue,
    batterySoc: unknownValue,
  },
  disChargePowerView: {
    dayDischargeLab: i18nt('reducer_plantDetail_364_1_27'),
    dayDischargePower: unknownValue,
    monthDischargeLab: i18nt('reducer_plantDetail_364_1_28'),
    monthDischargePower: unknownValue,
    yearDischargeLab: i18nt('reducer_plantDetail_364_1_29'),
    yearDischargePower: unknownValue,
    amassDischargeLab: i18nt('reducer_plantDetail_364_1_30'),
    amassDischargePower: unknownValue,
  },
});

/**
 * Derived from the function, so a field added there also becomes part of `PlantDetailState`. That
 * type extends `realTimePowerView` with optional flags, which is why none are set here.
 * `PlantDetailUpdate` makes just the top level optional: an update with `usePowerView` has to
 * carry the complete group, labels included.
 */
export type PowerValues = ReturnType<typeof createInitialPowerValues>;
