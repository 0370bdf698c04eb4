/** What the service is sent of a plant form. Fields that were never filled in are absent, and emptied ones are empty. */
import {isSameRegion, regionOf} from '@/domain/plants/plantRegion';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import {createEditPlantFormInitValueByPlantInfo, type PlantFormValues} from './plantFormValues';

/** What a new plant has beside the form. */
const ADD_PLANT_FORM_INIT = {
  finance: {
    financing: false,
    benchmarkPrice: 0,
    constructionSubsidy: 0,
    consumptionPrice: 0,
    countySubsidy: {term: 0, unitAmount: 0},
    dayRefund: null,
    desulfurizationPrice: 0,
    financingInterestRate: 4.36,
    financingPeriod: 10,
    financingProportion: 90,
    financingRepaymentMethod: 'EQUAL_LOAN',
    subsidyUnitAmount: null,
    tariffUrl: '',
    nationalSubsidy: {term: 0, unitAmount: 0},
    powerStationId: 0,
    prefecturalSubsidy: {term: 0, unitAmount: 0},
    provincialSubsidy: {term: 0, unitAmount: 0},
  },
  station: {nmi: ''},
};

const isoTime = (epochSeconds: number) => new Date(epochSeconds * 1000).toISOString();

const stationOf = (values: PlantFormValues) => ({
  stationImage: values.stationImage,
  name: values.name,
  type: values.type,
  gridInterconnectionType: values.gridInterconnectionType,
  powerType: values.powerType,
  installedCapacity: normalizeNumberSeparator(values.installedCapacity),
  installationAzimuthAngle: normalizeNumberSeparator(values.azimuthAngle),
  installationTiltAngle: normalizeNumberSeparator(values.tiltAngle),
  startOperatingTime: values.startOperatingTime ? isoTime(Number(values.startOperatingTime)) : undefined,
  ownerName: values.ownerName,
  ownerCompany: values.ownerCompany,
  contactPhone: values.contactPhone,
  // An emptied one does not take away what the plant has.
  ...(values.nmi && {nmi: values.nmi}),
});

const locationOf = ({address, location}: PlantFormValues) => ({
  address,
  lat: location?.latitude,
  lng: location?.longitude,
});

const financeOf = (values: PlantFormValues) => ({
  currency: values.currency,
  mergeElectricPrice: normalizeNumberSeparator(values.mergeElectricPrice),
  constructionCost: normalizeNumberSeparator(values.constructionCost),
});

export const createAddPlantFormBody = (values: PlantFormValues) => ({
  finance: {...ADD_PLANT_FORM_INIT.finance, ...financeOf(values)},
  metering: {theoryConsumeProportion: normalizeNumberSeparator(values.theoryConsumeProportion)},
  station: {
    ...ADD_PLANT_FORM_INIT.station,
    ...stationOf(values),
    region: regionOf(values.region, values.timezone),
    location: locationOf(values),
  },
});

/** The service replaces the record, so everything that the form does not know goes back with it. */
export function createEditPlantFormBody(values: PlantFormValues, plant: PlantDetailInfo) {
  const {station, finance, metering} = plant;
  const {region} = createEditPlantFormInitValueByPlantInfo(plant);
  const {theoryConsumeProportion: ownUse} = values;
  return {
    ...plant,
    finance: {...finance, ...financeOf(values)},
    metering: {...metering, ...(ownUse && {theoryConsumeProportion: normalizeNumberSeparator(ownUse)})},
    station: {
      ...station,
      ...stationOf(values),
      region: isSameRegion(region, values.region)
        ? {...station?.region, timezone: values.timezone}
        : regionOf(values.region, values.timezone),
      location: {...station?.location, ...locationOf(values)},
    },
  };
}
