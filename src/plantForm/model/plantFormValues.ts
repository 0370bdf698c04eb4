/** The values of the plant form: their initial state, and how the region and the time zone change other values. */
import {getPlantAreas, type PlantArea} from '@/domain/plants/plantRegion';
import {PlantEnergyType, PlantGridType, PlantType} from '@/foundation/enums';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

/** A number from the service, or the text that the user has entered. The service sends null for a missing number. */
type Amount = string | number | null;

export type PlantFormValues = {
  stationImage?: string;
  name?: string;
  /**
   * A location without coordinates counts as filled in: the country that was found by the IP address of the phone may
   * have none.
   */
  location?: {latitude?: number | string | null; longitude?: number | string | null};
  /** From the country down to the smallest selected area. */
  region?: readonly PlantArea[];
  address?: string;
  installedCapacity?: Amount;
  nmi?: string | null;
  gridInterconnectionType?: string;
  type?: string;
  powerType?: string;
  azimuthAngle?: Amount;
  tiltAngle?: Amount;
  /** Epoch seconds. */
  startOperatingTime?: number | null;
  timezone?: string;
  theoryConsumeProportion?: Amount;
  currency?: string | null;
  mergeElectricPrice?: Amount;
  constructionCost?: Amount;
  ownerName?: string;
  contactPhone?: string;
  ownerCompany?: string;
};

/** The options that are selected for a new plant, and for an existing one without these values. */
const defaultOptions = {
  powerType: PlantEnergyType.PV.key,
  type: PlantType.HOUSE_ROOF.key,
  gridInterconnectionType: PlantGridType.GEN_GRID.key,
};

export const createAddPlantFormInitValueByPlantInfo = (): PlantFormValues => ({
  ...defaultOptions,
  startOperatingTime: Math.floor(Date.now() / 1000),
});

export function createEditPlantFormInitValueByPlantInfo(plant: PlantDetailInfo): PlantFormValues {
  const {station = {}, finance, metering, regionDetail} = plant;
  const {location, region} = station;
  return {
    stationImage: station.stationImage,
    name: station.name,
    location: {latitude: location?.lat, longitude: location?.lng},
    region: getPlantAreas(region, regionDetail),
    address: location?.address,
    installedCapacity: station.installedCapacity,
    nmi: station.nmi,
    gridInterconnectionType: station.gridInterconnectionType || defaultOptions.gridInterconnectionType,
    type: station.type || defaultOptions.type,
    powerType: station.powerType || defaultOptions.powerType,
    azimuthAngle: station.installationAzimuthAngle,
    tiltAngle: station.installationTiltAngle,
    startOperatingTime: station.startOperatingTime,
    timezone: region?.timezone,
    theoryConsumeProportion: metering?.theoryConsumeProportion,
    currency: finance?.currency,
    mergeElectricPrice: finance?.mergeElectricPrice,
    constructionCost: finance?.constructionCost,
    ownerName: station.ownerName,
    contactPhone: station.contactPhone,
    ownerCompany: station.ownerCompany,
  };
}

/** Sets the region. If it is in another country, also sets the currency and time zone of that country. */
export function applyRegion(values: PlantFormValues, region: readonly PlantArea[]): PlantFormValues {
  const [country] = region;
  const isOtherCountry = country && String(country.id) !== String(values.region?.[0]?.id);
  return {...values, region, ...(isOtherCountry && getDefaultCurrencyAndTimezone(country))};
}

export const getDefaultCurrencyAndTimezone = ({defaultCurrency, defaultTimezone}: PlantArea) => ({
  currency: defaultCurrency,
  timezone: defaultTimezone,
});

/**
 * Keeps the selected grid connection date when the time zone of the plant changes. The date is stored as the start of
 * that day in this time zone, so the stored time has to change. If the user has not selected a date, the form contains
 * the time when it was opened, which stays the same.
 */
export function keepGridConnectionDate(before: PlantFormValues, after: PlantFormValues): PlantFormValues {
  const {startOperatingTime: date, timezone} = before;
  if (!date || date !== after.startOperatingTime || timezone === after.timezone) return after;
  const day = getDayInZone(date, timezone);
  const isSelected = getStartOfDay(day, timezone) === date;
  return isSelected ? {...after, startOperatingTime: getStartOfDay(day, after.timezone)} : after;
}
