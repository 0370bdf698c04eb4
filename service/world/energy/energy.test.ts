/**
 * @jest-environment node
 */
import {createWorld} from '../world';
import {plantStatus} from '../devices/states';
import type {Plant} from '../plants';
import {dateOf, dayOf, startOfDay} from './calendar';
import {addUp, beginOf, kilowattHours, momentsOf, momentSeconds, type Flows} from './flows';
import {currentPeriods, energiesOf, generationOf, knownGenerationOf} from './periods';

const now = Date.parse('2026-06-17T13:05:00Z') / 1000;
const {plants} = createWorld('CHINA', 30, () => now * 1000);
const plantNamed = (name: string) => plants.find(({station}) => station.name === name) as Plant;

const kinds = [
  ['with a battery', 'Lindenweg 4'],
  ['that uses what it makes', 'Isarhof farm'],
  ['that feeds in everything', 'Harbour hall 7'],
  ['of which half is silent', 'Brauerei am Markt'],
  ['that is silent', 'Ferienhaus Seeblick'],
  ['without a region', 'Bergstation'],
];

const inMinusOut = ({generation, buy, discharge, use, grid, charge}: Flows) =>
  generation + buy + discharge - use - grid - charge;

describe.each(kinds)('a plant %s', (_, name) => {
  const plant = plantNamed(name);
  const {today, monthBegin, yearBegin} = currentPeriods(plant, now);

  test('balances at every moment, also on days of 23 and 25 hours', () => {
    const days = [dayOf(2025, 10, 26), dayOf(2026, 3, 29), dayOf(2026, 1, 15), today - 3, today];
    const moments = days.flatMap(day => momentsOf(plant, day, now));
    expect(moments.length).toBeGreaterThan(3 * 276);
    for (const moment of moments) {
      expect(Math.abs(inMinusOut(moment))).toBeLessThan(0.001);
      expect(Math.min(...Object.values(moment))).toBeGreaterThan(-0.001);
      expect(moment.soc).toBeLessThan(100.001);
    }
  });

  test('makes in a month what its moments add up to', () => {
    const month = Array.from({length: 31}, (_day, index) => momentsOf(plant, dayOf(2026, 5) + index, now));
    const sum = addUp(month.flat(), kilowattHours);
    expect(energiesOf(plant, dayOf(2026, 5), dayOf(2026, 6), now)).toEqual(
      expect.objectContaining(
        Object.fromEntries(Object.entries(sum).map(([flow, value]) => [flow, expect.closeTo(value, 3)])),
      ),
    );
  });

  test('is the same in lists as day by day', () => {
    const {day, month, year} = generationOf(plant, now);
    const since = (begin: number) => energiesOf(plant, begin, today + 1, now)?.generation ?? 0;
    expect([day, month, year]).toEqual(
      [today, monthBegin, yearBegin].map(begin => expect.closeTo(since(begin), 3)),
    );
  });
});

test('a fault stops its inverter and no other, and raises an alert', () => {
  const plant = plants.find(({standing}) => standing?.fault === 'insulation') as Plant;
  const {today} = currentPeriods(plant, now);
  const noonPower = (day: number) =>
    momentsOf(plant, day, now).find(({time}) => time === startOfDay('Europe/Berlin', day) + 12 * 3600)
      ?.generation ?? 0;
  const healthy = {...plant, standing: undefined, devices: [...plant.devices]};
  const undisturbed = momentsOf(healthy, today - 1, now)[144]?.generation ?? 0;
  expect(noonPower(today - 1) / undisturbed).toBeCloseTo(2 / 3, 5);
  expect(plantStatus(plant, now).warningStatus).toBe('ALERTING');
});

test.each([
  ['a winter day', dayOf(2025, 12, 21)],
  ['a summer day', dayOf(2026, 6, 10)],
])('the light of %s grows from nothing and fades to nothing', (_, day) => {
  const powers = momentsOf(plantNamed('Harbour hall 7'), day, now).map(({generation}) => generation);
  const lit = powers.filter(power => power > 0);
  expect(lit.length).toBeGreaterThan(80);
  const most = Math.max(...lit);
  expect(lit[0]).toBeLessThan(0.02 * most);
  expect(lit.at(-1)).toBeLessThan(0.02 * most);
});

test('winter is darker than summer, and south of the equator it is the other way round', () => {
  const yieldOf = (lat: number, month: number) => {
    const plant = plantNamed('Harbour hall 7');
    const moved = {
      ...plant,
      devices: [...plant.devices],
      station: {...plant.station, location: {lat, lng: 10}},
    };
    return energiesOf(moved, dayOf(2025, month), dayOf(2025, month + 1), now)?.generation ?? 0;
  };
  expect(yieldOf(53, 6)).toBeGreaterThan(2 * yieldOf(53, 12));
  expect(yieldOf(-40, 12)).toBeGreaterThan(1.5 * yieldOf(-40, 6));
  expect(dateOf(dayOf(2025, 13))).toEqual({year: 2026, month: 1, day: 1});
});

test('nothing is known of a plant before its first report', () => {
  const plant = plantNamed('Isarhof farm');
  const begin = beginOf(plant);
  expect(knownGenerationOf(plant, begin)).toEqual({});
  expect(knownGenerationOf(plant, begin + momentSeconds)).toHaveProperty('power', expect.any(Number));
});
