/*
 * Checks the rows that `getPlantInfoSections` builds from partial plants. The sections are
 * flattened and turned into one object that maps the translated title of a row to its text.
 * `toMatchObject` then compares only the titles that a case names, so a case says nothing about
 * the other rows.
 */
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import {getPlantInfoSections} from './plantInfoSections';

/** Midnight in London on 1 January 2024. In New York it is still 31 December. */
const newYear = Date.UTC(2024, 0, 1) / 1000;
/**
 * In seconds, like `newYear`. A start one day ahead of the clock is still in the future when the
 * cases run, which gives 'Off-grid'.
 */
const tomorrow = Date.now() / 1000 + 86_400;
const withTimezone = (timezone: string) => ({region: {timezone}});

test.each<[string, PlantBasicInfo, Record<string, string>]>([
  [
    'dates in the time zone of the plant',
    {createdDate: newYear, startOperatingTime: newYear, ...withTimezone('America/New_York')},
    {
      'Date of station completion': '2023/12/31',
      'Grid connection date': '2023/12/31',
      'Grid connection status': 'On-grid',
      'Time zone': 'New York',
    },
  ],
  [
    'no dates if the time zone is unknown',
    {createdDate: newYear, startOperatingTime: tomorrow},
    {'Date of station completion': '', 'Grid connection status': 'Off-grid', 'Time zone': ''},
  ],
  [
    'no grid connection date and status if the date is 0',
    {startOperatingTime: 0, ...withTimezone('PRC')},
    {'Grid connection date': '--', 'Grid connection status': ''},
  ],
  [
    'an inclination angle of 0, and the name on one line',
    {installationTiltAngle: 0, name: ' Hill\nside '},
    {'Inclination angle(°)': '0', 'Name of power plant': 'Hill side'},
  ],
  [
    'no system type if the form does not offer it',
    {gridInterconnectionType: 'OFF_GRID'},
    {'System type': '--'},
  ],
  [
    'no coordinates and no address if the location is missing',
    {location: null},
    {Location: 'Longitude--/Latitude--', Address: ''},
  ],
  [
    'the address of a location without coordinates',
    {location: {lat: '', lng: '', address: 'Am Feld 1'}},
    {Location: 'Longitude--/Latitude--', Address: 'Am Feld 1'},
  ],
  [
    'coordinates in degrees and minutes',
    {location: {lat: '-0.25', lng: 30.5}},
    {Location: "Longitude30°30'/Latitude-0°15'"},
  ],
])('the information about a plant contains %s', (_, plant, expected) => {
  // The list knows only New York. The case with 'PRC' therefore has a time zone for its dates but
  // no display name, and does not check the row 'Time zone'.
  const timezoneList = [{code: 'America/New_York', displayName: 'New York'}];
  const facts = getPlantInfoSections({plant, timezoneList}).flat();
  expect(Object.fromEntries(facts.map(({title, value}) => [title, value]))).toMatchObject(expected);
});
