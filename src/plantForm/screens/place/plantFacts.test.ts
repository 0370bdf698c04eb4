/*
 * Builds the facts of small, incomplete plants and compares their texts by title. The cases cover
 * dates near midnight, missing zones and places, and values of 0.
 */
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import {factsOf} from './plantFacts';

/** 1 January 2024 in London, and still the day before in New York. */
const newYear = Date.UTC(2024, 0, 1) / 1000;
/**
 * One day of 86,400 seconds ahead, so this start of operation is still in the future whenever the
 * test runs.
 */
const tomorrow = Date.now() / 1000 + 86_400;
const inZone = (timezone: string) => ({region: {timezone}});

// New York is five hours behind UTC in winter, so midnight of 1 January falls on 19:00 of 31
// December there. In the last case -0.25 degrees are 15 minutes, and the sign is kept although the
// degrees are 0.
test.each<[string, PlantBasicInfo, Record<string, string>]>([
  [
    'the days on its own clocks',
    {createdDate: newYear, startOperatingTime: newYear, ...inZone('America/New_York')},
    {
      'Date of station completion': '2023/12/31',
      'Grid connection date': '2023/12/31',
      'Grid connection status': 'On-grid',
      'Time zone': 'New York',
    },
  ],
  [
    'no day without a zone',
    {createdDate: newYear, startOperatingTime: tomorrow},
    {'Date of station completion': '', 'Grid connection status': 'Off-grid', 'Time zone': ''},
  ],
  [
    'no grid connection yet',
    {startOperatingTime: 0, ...inZone('PRC')},
    {'Grid connection date': '--', 'Grid connection status': ''},
  ],
  [
    'values that are 0, and names on one line',
    {installationTiltAngle: 0, name: ' Hill\nside '},
    {'Inclination angle(°)': '0', 'Name of power plant': 'Hill side'},
  ],
  ['no kind of grid that forms do not offer', {gridInterconnectionType: 'OFF_GRID'}, {'System type': '--'}],
  ['no place', {location: null}, {Location: 'Longitude--/Latitude--', Address: ''}],
  [
    'a place without degrees',
    {location: {lat: '', lng: '', address: 'Am Feld 1'}},
    {Location: 'Longitude--/Latitude--', Address: 'Am Feld 1'},
  ],
  ['its place', {location: {lat: '-0.25', lng: 30.5}}, {Location: "Longitude30°30'/Latitude-0°15'"}],
])('a plant shows %s', (_, plant, expected) => {
  const timezoneList = [{code: 'America/New_York', displayName: 'New York'}];
  const facts = factsOf({plant, timezoneList}).flat();
  // `toMatchObject` checks only the titles that a case lists and ignores the other facts.
  expect(Object.fromEntries(facts.map(({title, value}) => [title, value]))).toMatchObject(expected);
});
