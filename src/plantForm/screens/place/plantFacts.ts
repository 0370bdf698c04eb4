/** The facts of a plant, in the order of its page. */
import type {MessageKey} from '@/catalogue';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {Constant} from '@/foundation/config/constant';
import {getPlantGridTypeList, PlantProductionStatusType, PlantType} from '@/foundation/enums';
import {itemOf, titleOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {timeInZone} from '@/foundation/units/dateTime';
import {titleOf as fieldTitle} from '@/plantForm/model/fieldTexts';
import {plantFields, type FieldKey, type PlantField} from '@/plantForm/model/plantFields';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {DictionaryEntry} from '@/store/slices/common';
import {toDegrees} from './chosenPlace';

/**
 * All data from which the facts are read. Besides it, the texts depend on the current language,
 * and the grid status on the clock.
 */
type Known = {
  plant: PlantBasicInfo;
  /** Around the plant, the country first. */
  areas?: readonly AreaInfo[];
  /**
   * If the zone of the plant is not in the list, its name is shown as an empty text.
   */
  timezoneList: readonly DictionaryEntry[];
};

/**
 * Describes one row. The kind of `name` also decides about the tip: a fact named by a form field
 * takes over the tip of that field, while one with its own title has none.
 */
type PlantFact = {
  /** Many facts are called like the field of the form in which they are changed. */
  name: {field: FieldKey} | {title: MessageKey};
  /**
   * Null and undefined become an empty text in `factsOf`, but 0 stays '0'. A tilt angle of 0 is a
   * real value and has to be shown.
   */
  valueOf: (known: Known) => string | number | null | undefined;
  /** Where its icon leads. */
  leadsTo?: 'way' | 'call';
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/**
 * `toDegrees` accepts numeric texts: '-0.25' is formatted as -0°15'. For null, '' or a text such
 * as 'abc' it returns undefined, and the text for missing data is shown.
 */
const degrees = (value: unknown) => stringOfLongitudeLatitude(toDegrees(value)) || NO_DATA_SHOW;

/** Without a zone nobody knows which day it was there. */
const dayOf = (seconds: number | null | undefined, {region}: PlantBasicInfo) =>
  region?.timezone && timeInZone(seconds, region.timezone, DATE_FOMRATER.DATE_DEFAULT);

/**
 * The order of the entries is the order of the rows. Titles and values are looked up when
 * `factsOf` runs, not when this module is loaded, so they follow the current language.
 */
const basics: PlantFact[] = [
  {name: {field: 'name'}, valueOf: ({plant}) => normalizePlantName(plant.name)},
  {
    name: {field: 'location'},
    // The location can be null, and each half has its own fallback: a missing place gives
    // 'Longitude--/Latitude--' in English.
    valueOf: ({plant: {location}}) =>
      `${i18nt('plant_list42')}${degrees(location?.lng)}/${i18nt('plant_list43')}${degrees(location?.lat)}`,
  },
  {name: {field: 'region'}, valueOf: ({areas}) => areas?.flatMap(({name}) => name || []).join('/')},
  {name: {field: 'address'}, valueOf: ({plant}) => plant.location?.address, leadsTo: 'way'},
  {name: {field: 'installedCapacity'}, valueOf: ({plant}) => plant.installedCapacity},
  {name: {field: 'type'}, valueOf: ({plant}) => titleOf(PlantType, plant.type || null)},
  {
    name: {field: 'gridInterconnectionType'},
    // The list is requested on every call instead of being kept in a constant. A type that is not
    // in it, such as 'OFF_GRID' in the tests, is shown as '--'.
    valueOf: ({plant}) => titleOf(getPlantGridTypeList(), plant.gridInterconnectionType),
  },
  {name: {title: 'plant_form_title_23'}, valueOf: ({plant}) => dayOf(plant.createdDate, plant)},
  {name: {title: 'plant_form_title_24'}, valueOf: ({plant}) => plant.id},
];

/**
 * The start of operation appears twice in this section: as a date, which needs the time zone of
 * the plant, and as a status, which does not.
 */
const installation: PlantFact[] = [
  {name: {field: 'azimuthAngle'}, valueOf: ({plant}) => plant.installationAzimuthAngle},
  {name: {field: 'tiltAngle'}, valueOf: ({plant}) => plant.installationTiltAngle},
  {name: {field: 'startOperatingTime'}, valueOf: ({plant}) => dayOf(plant.startOperatingTime, plant)},
  {
    name: {title: 'creat_plant125'},
    // The start is in seconds and the clock in milliseconds, hence the factor of 1000. A start in
    // the past gives true and 'On-grid', one of tomorrow gives false and 'Off-grid'. A start of 0
    // or none at all gives no status, since 0 would otherwise count as a date in 1970.
    valueOf: ({plant: {startOperatingTime: start}}) =>
      start ? titleOf(PlantProductionStatusType, start * 1000 <= Date.now()) : undefined,
  },
  {
    name: {field: 'timezone'},
    // The plant stores only the code of its zone. 'America/New_York' is looked up by `code` and
    // shown by its display name, such as 'New York'.
    valueOf: ({plant, timezoneList}) => itemOf(timezoneList, plant.region?.timezone, 'code')?.displayName,
  },
];

/**
 * A missing value does not remove its row: `factsOf` keeps every entry and gives it an empty text,
 * so the sections have the same rows for all plants.
 */
const owner: PlantFact[] = [
  {name: {field: 'ownerName'}, valueOf: ({plant}) => plant.ownerName},
  {name: {field: 'contactPhone'}, valueOf: ({plant}) => plant.contactPhone, leadsTo: 'call'},
  {name: {field: 'ownerCompany'}, valueOf: ({plant}) => plant.ownerCompany},
];

/** As they are written on the page, in its sections. */
export const factsOf = (known: Known) =>
  [basics, installation, owner].map(section =>
    section.map(({name, valueOf, leadsTo}) => ({
      title: 'field' in name ? fieldTitle(name.field) : i18nt(name.title),
      tip: 'field' in name ? (plantFields[name.field] as PlantField).tip : undefined,
      value: String(valueOf(known) ?? ''),
      leadsTo,
    })),
  );
