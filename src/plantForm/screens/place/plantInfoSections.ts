/*
 * Turns the record of a plant into rows of title and text, grouped into three sections. Each
 * section is a constant table whose rows name their title and hold a function that reads the
 * value. `getPlantInfoSections` passes the same data to all these functions, looks up the titles
 * and converts the values to text, so the order of the tables is the order of the result.
 */
import type {MessageKey} from '@/catalogue';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {Constant} from '@/foundation/config/constant';
import {getPlantGridTypeList, PlantProductionStatusType, PlantType} from '@/foundation/enums';
import {findItem, getItemTitle} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {formatInZone} from '@/foundation/units/dateTime';
import {getFieldTitle as fieldTitle} from '@/plantForm/model/fieldTexts';
import {type FieldKey, type PlantField, plantFields} from '@/plantForm/model/plantFields';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {DictionaryEntry} from '@/store/slices/common';
import {parseDegrees} from './selectedLocation';

type PlantData = {
  plant: PlantBasicInfo;
  /** The areas in which the plant is located, from the country down. */
  areas?: readonly AreaInfo[];
  timezoneList: readonly DictionaryEntry[];
};

type InfoRow = {
  /** Most rows have the same title as the field of the plant form that edits the value. */
  name: {field: FieldKey} | {title: MessageKey};
  /**
   * Null and undefined become an empty text in `getPlantInfoSections`, but 0 is a value: a tilt
   * angle of 0 shows as '0'.
   */
  getValue: (data: PlantData) => string | number | null | undefined;
  /** What the icon beside the value does: open directions to the plant, or call the owner. */
  iconAction?: 'way' | 'call';
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/**
 * Accepts numbers and numeric texts. '-0.25' is parsed to -0.25 and shows as -0°15', because 0.25
 * × 60 = 15 minutes. An empty result is replaced by the placeholder.
 */
const formatDegrees = (value: unknown) => stringOfLongitudeLatitude(parseDegrees(value)) || NO_DATA_SHOW;

/** Returns no date if the time zone of the plant is unknown, because the date depends on it. */
const formatDay = (seconds: number | null | undefined, {region}: PlantBasicInfo) =>
  region?.timezone && formatInZone(seconds, region.timezone, DATE_FOMRATER.DATE_DEFAULT);

/**
 * In the region row, an area without a name yields an empty array, which `flatMap` drops, so that
 * no doubled slash appears between the other names.
 */
const basics: InfoRow[] = [
  {name: {field: 'name'}, getValue: ({plant}) => normalizePlantName(plant.name)},
  {
    name: {field: 'location'},
    // The two halves are formatted separately, so both labels remain if `location` is null:
    // 'Longitude--/Latitude--'.
    getValue: ({plant: {location}}) =>
      `${i18nt('plant_list42')}${formatDegrees(location?.lng)}/${i18nt('plant_list43')}${formatDegrees(location?.lat)}`,
  },
  {name: {field: 'region'}, getValue: ({areas}) => areas?.flatMap(({name}) => name || []).join('/')},
  {name: {field: 'address'}, getValue: ({plant}) => plant.location?.address, iconAction: 'way'},
  {name: {field: 'installedCapacity'}, getValue: ({plant}) => plant.installedCapacity},
  {name: {field: 'type'}, getValue: ({plant}) => getItemTitle(PlantType, plant.type || null)},
  {
    name: {field: 'gridInterconnectionType'},
    // The list of the form may lack the type of the plant, as with 'OFF_GRID'. The row then shows
    // '--'.
    getValue: ({plant}) => getItemTitle(getPlantGridTypeList(), plant.gridInterconnectionType),
  },
  {name: {title: 'plant_form_title_23'}, getValue: ({plant}) => formatDay(plant.createdDate, plant)},
  {name: {title: 'plant_form_title_24'}, getValue: ({plant}) => plant.id},
];

const installation: InfoRow[] = [
  {name: {field: 'azimuthAngle'}, getValue: ({plant}) => plant.installationAzimuthAngle},
  {name: {field: 'tiltAngle'}, getValue: ({plant}) => plant.installationTiltAngle},
  {name: {field: 'startOperatingTime'}, getValue: ({plant}) => formatDay(plant.startOperatingTime, plant)},
  {
    name: {title: 'creat_plant125'},
    // The start is in seconds and the clock in milliseconds, hence the factor 1000. The comparison
    // gives true or false, which is the value to look up in the list. A start of 0 counts as
    // missing; otherwise it would show as a connection in 1970. Unlike the date, the status needs
    // no time zone.
    getValue: ({plant: {startOperatingTime: start}}) =>
      start ? getItemTitle(PlantProductionStatusType, start * 1000 <= Date.now()) : undefined,
  },
  {
    name: {field: 'timezone'},
    // A zone that is not in the list leaves this row empty, while the dates still show, because
    // `formatDay` uses the code from the region directly.
    getValue: ({plant, timezoneList}) => findItem(timezoneList, plant.region?.timezone, 'code')?.displayName,
  },
];

const owner: InfoRow[] = [
  {name: {field: 'ownerName'}, getValue: ({plant}) => plant.ownerName},
  {name: {field: 'contactPhone'}, getValue: ({plant}) => plant.contactPhone, iconAction: 'call'},
  {name: {field: 'ownerCompany'}, getValue: ({plant}) => plant.ownerCompany},
];

/** Returns the rows of `PlantInfoPage`, grouped into its sections. */
export const getPlantInfoSections = (data: PlantData) =>
  [basics, installation, owner].map(section =>
    section.map(({name, getValue, iconAction}) => ({
      title: 'field' in name ? fieldTitle(name.field) : i18nt(name.title),
      tip: 'field' in name ? (plantFields[name.field] as PlantField).tip : undefined,
      value: String(getValue(data) ?? ''),
      iconAction,
    })),
  );
