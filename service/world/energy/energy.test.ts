/**
 * @jest-environment node
 */
import {createWorld} from '../world';
import {getPlantStatus} from '../devices/states';
import type {Plant} from '../plants';
import {getStartOfDay, toCalendarDate, toDayNumber} from './calendar';
import {
  calculateFlowSamples,
  type Flows,
  getFirstReportTime,
  kilowattHoursPerWatt,
  secondsPerSample,
  sumFlows,
} from './flows';
import {
  calculateEnergies,
  calculateGeneration,
  calculateReportedGeneration,
  getPeriodStartsOfPlant,
} from './periods';

/**
 * A fixed clock in epoch seconds keeps the expected values stable. `createWorld` takes its clock
 * in milliseconds, hence the factor 1000.
 */
const now = Date.parse('2026-06-17T13:05:00Z') / 1000;
const {plants} = createWorld('CHINA', 30, () => now * 1000);
/**
 * The cast hides a failed lookup, so a station name that does not exist gives undefined here and
 * an error later, in the test that uses the plant.
 */
const plantNamed = (name: string) => plants.find(({station}) => station.name === name) as Plant;

const kinds = [
  ['with a battery', 'Lindenweg 4'],
  ['without a battery', 'Isarhof farm'],
  ['that feeds in all its electricity', 'Harbour hall 7'],
  ['with an offline data logger', 'Brauerei am Markt'],
  ['that is offline', 'Ferienhaus Seeblick'],
  ['without a region', 'Bergstation'],
];

/**
 * What flows in minus what flows out, which is 0 if no power is lost or invented.
 */
const getBalance = ({generation, buy, discharge, use, grid, charge}: Flows) =>
  generation + buy + discharge - use - grid - charge;

describe.each(kinds)('a plant %s', (_, name) => {
  const plant = plantNamed(name);
  const {today, monthBegin, yearBegin} = getPeriodStartsOfPlant(plant, now);

  test('has balanced power flows in each sample, also on days when the clocks change', () => {
    // The clocks change in Europe on the first two days, which last 25 and 23 hours there.
    const days = [
      toDayNumber(2025, 10, 26),
      toDayNumber(2026, 3, 29),
      toDayNumber(2026, 1, 15),
      today - 3,
      today,
    ];
    const samples = days.flatMap(day => calculateFlowSamples(plant, day, now));
    // A day of 23 hours has 23 * 12 = 276 samples of five minutes. The limit is below five full
    // days because today ends at `now`.
    expect(samples.length).toBeGreaterThan(3 * 276);
    for (const sample of samples) {
      expect(Math.abs(getBalance(sample))).toBeLessThan(0.001);
      // The tolerance is for rounding. A NaN in any field fails here too, because `Math.min`
      // passes it on.
      expect(Math.min(...Object.values(sample))).toBeGreaterThan(-0.001);
      expect(sample.soc).toBeLessThan(100.001);
    }
  });

  test('has monthly energies that are the sums of its samples', () => {
    const month = Array.from({length: 31}, (_day, index) =>
      calculateFlowSamples(plant, toDayNumber(2026, 5) + index, now),
    );
    const sum = sumFlows(month.flat(), kilowattHoursPerWatt);
    // The end day is exclusive, so 1 June stands for the 31 days of May summed above. Values may
    // differ slightly because floating-point sums depend on the order of addition.
    expect(calculateEnergies(plant, toDayNumber(2026, 5), toDayNumber(2026, 6), now)).toEqual(
      expect.objectContaining(
        Object.fromEntries(Object.entries(sum).map(([flow, value]) => [flow, expect.closeTo(value, 3)])),
      ),
    );
  });

  test('has the same production in lists as on its page', () => {
    const {day, month, year} = calculateGeneration(plant, now);
    const since = (begin: number) => calculateEnergies(plant, begin, today + 1, now)?.generation ?? 0;
    expect([day, month, year]).toEqual(
      [today, monthBegin, yearBegin].map(begin => expect.closeTo(since(begin), 3)),
    );
  });
});

test('a fault stops only the inverter that has it, and raises an alert', () => {
  const plant = plants.find(({scriptedIncident}) => scriptedIncident?.fault === 'insulation') as Plant;
  const {today} = getPeriodStartsOfPlant(plant, now);
  const noonPower = (day: number) =>
    calculateFlowSamples(plant, day, now).find(
      ({time}) => time === getStartOfDay('Europe/Berlin', day) + 12 * 3600,
    )?.generation ?? 0;
  // Without the scripted incident, `findIncidents` may also return calculated ones that it left
  // out before, so the comparison relies on none of them lowering the power at this noon.
  const healthy = {...plant, scriptedIncident: undefined, devices: [...plant.devices]};
  // Sample 144 starts at 144 * 300 = 43200 seconds, which is noon, the same time that `noonPower`
  // looks up.
  const undisturbed = calculateFlowSamples(healthy, today - 1, now)[144]?.generation ?? 0;
  // An insulation fault has a loss of 1, so the remaining 2/3 means that the stopped inverter
  // provides a third of the plant's power.
  expect(noonPower(today - 1) / undisturbed).toBeCloseTo(2 / 3, 5);
  expect(getPlantStatus(plant, now).warningStatus).toBe('ALERTING');
});

test.each([
  ['a winter day', toDayNumber(2025, 12, 21)],
  ['a summer day', toDayNumber(2026, 6, 10)],
])('the power curve of %s begins and ends near 0', (_, day) => {
  const powers = calculateFlowSamples(plantNamed('Harbour hall 7'), day, now).map(
    ({generation}) => generation,
  );
  // Dropping the samples without power leaves daylight, so the first and last items are next to
  // sunrise and sunset. A curve that jumps at either end would exceed 2% of the peak.
  const lit = powers.filter(power => power > 0);
  expect(lit.length).toBeGreaterThan(80);
  const most = Math.max(...lit);
  expect(lit[0]).toBeLessThan(0.02 * most);
  expect(lit.at(-1)).toBeLessThan(0.02 * most);
});

test('a plant produces more in summer than in winter, also south of the equator', () => {
  const getProduction = (lat: number, month: number) => {
    const plant = plantNamed('Harbour hall 7');
    // The copy keeps its id, and with it the random numbers seeded from the id, while the latitude
    // changes.
    const moved = {
      ...plant,
      devices: [...plant.devices],
      station: {...plant.station, location: {lat, lng: 10}},
    };
    return (
      calculateEnergies(moved, toDayNumber(2025, month), toDayNumber(2025, month + 1), now)?.generation ?? 0
    );
  };
  expect(getProduction(53, 6)).toBeGreaterThan(2 * getProduction(53, 12));
  // The factor is lower than for latitude 53 because seasons differ less nearer the equator.
  expect(getProduction(-40, 12)).toBeGreaterThan(1.5 * getProduction(-40, 6));
  // `getProduction` relies on this for December, where `month + 1` is 13.
  expect(toCalendarDate(toDayNumber(2025, 13))).toEqual({year: 2026, month: 1, day: 1});
});

test('a plant has no values before its first report', () => {
  const plant = plantNamed('Isarhof farm');
  const begin = getFirstReportTime(plant);
  // At this moment no sample is complete yet. One sample length later the first one is, and its
  // power may be any number, including 0.
  expect(calculateReportedGeneration(plant, begin)).toEqual({});
  expect(calculateReportedGeneration(plant, begin + secondsPerSample)).toHaveProperty(
    'power',
    expect.any(Number),
  );
});
