/**
 * Builds the request bodies that create and edit a plant. Fields that were never filled in are `undefined`, so the JSON
 * omits them. Fields that the user has cleared are empty texts.
 */
import {buildPlantRegion, isSameRegion} from '@/domain/plants/plantRegion';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import {createEditPlantFormInitValueByPlantInfo, type PlantFormValues} from './plantFormValues';

/** The default values of a new plant. The values of the form override them. */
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

const toIsoTime = (epochSeconds: number) => new Date(epochSeconds * 1000).toISOString();

const buildStation = (values: PlantFormValues) => ({
  stationImage: values.stationImage,
  name: values.name,
  type: values.type,
  gridInterconnectionType: values.gridInterconnectionType,
  powerType: values.powerType,
  installedCapacity: normalizeNumberSeparator(values.installedCapacity),
  installationAzimuthAngle: normalizeNumberSeparator(values.azimuthAngle),
  installationTiltAngle: normalizeNumberSeparator(values.tiltAngle),
  startOperatingTime: values.startOperatingTime ? toIsoTime(Number(values.startOperatingTime)) : undefined,
  ownerName: values.ownerName,
  ownerCompany: values.ownerCompany,
  contactPhone: values.contactPhone,
  // If the user clears the field, the plant keeps its NMI.
  ...(values.nmi && {nmi: values.nmi}),
});

const buildLocation = ({address, location}: PlantFormValues) => ({
  address,
  lat: location?.latitude,
  lng: location?.longitude,
});

const buildFinance = (values: PlantFormValues) => ({
  currency: values.currency,
  mergeElectricPrice: normalizeNumberSeparator(values.mergeElectricPrice),
  constructionCost: normalizeNumberSeparator(values.constructionCost),
});

export const createAddPlantFormBody = (values: PlantFormValues) => ({
  finance: {...ADD_PLANT_FORM_INIT.finance, ...buildFinance(values)},
  metering: {theoryConsumeProportion: normalizeNumberSeparator(values.theoryConsumeProportion)},
  station: {
    ...ADD_PLANT_FORM_INIT.station,
    ...buildStation(values),
    region: buildPlantRegion(values.region, values.timezone),
    location: buildLocation(values),
  },
});

/** The service replaces the whole record, so the body also contains the values that are not in the form. */
export function createEditPlantFormBody(values: PlantFormValues, plant: PlantDetailInfo) {
  const {station, finance, metering} = plant;
  const {region} = createEditPlantFormInitValueByPlantInfo(plant);
  const {theoryConsumeProportion: selfUseRate} = values;
  return {
    ...plant,
    finance: {...finance, ...buildFinance(values)},
    metering: {
      ...metering,
      ...(selfUseRate && {theoryConsumeProportion: normalizeNumberSeparator(selfUseRate)}),
    },
    station: {
      ...station,
      ...buildStation(values),
      region: isSameRegion(region, values.region)
        ? {...station?.region, timezone: values.timezone}
        : buildPlantRegion(values.region, values.timezone),
      location: {...station?.location, ...buildLocation(values)},
    },
  };
}
