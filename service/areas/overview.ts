import {periodOf} from '../period';
import {countedPlants, reportedUntil, type StatisticsFilter} from '../plantFilter';
import {bodyOf, routes} from '../routes';
import {dayOf} from '../world/energy/calendar';
import {generationBetween, generationOf} from '../world/energy/periods';
import {asWritten, rounded} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';

/** The total production of all plants that the caller may see. */
export const overviewRoutes = routes();

/**
 * Returns the current year, month and day by the server's clock, which in a demonstration is also the user's. Each
 * is the first day of the period and the first day after it.
 */
function getServerPeriods(now: number) {
  const date = new Date(now);
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return {
    year: [dayOf(year), dayOf(year + 1)],
    month: [dayOf(year, month), dayOf(year, month + 1)],
    day: [dayOf(year, month, day), dayOf(year, month, day + 1)],
  };
}

overviewRoutes.post('/maintain-s/operating/station/generation/summary', async c => {
  const plants = countedPlants(c, await bodyOf<StatisticsFilter>(c));
  const now = reportedUntil(c);
  const sumOverPlants = (value: (plant: Plant) => number) =>
    plants.reduce((sum, plant) => sum + value(plant), 0);
  // Uses the same calendar days for all plants, like the charts below, although the next day may have begun at
  // plants in other time zones.
  const sumProduction = (period: number[]) =>
    sumOverPlants(plant => generationBetween(plant, period, now)[0] ?? 0);
  const {day, month, year} = getServerPeriods(c.var.world.now());
  return c.json(
    asWritten({
      generationPower: sumOverPlants(plant => generationOf(plant, now).power),
      installedCapacity: sumOverPlants(plant => placeOf(plant).capacity),
      generationDay: sumProduction(day),
      generationMonth: sumProduction(month),
      generationYear: sumProduction(year),
      generationTotal: sumOverPlants(plant => generationOf(plant, now).total),
    }),
  );
});

/**
 * Returns the production on each day of a month, or in each month of a year, without days or months that have none.
 */
overviewRoutes.post('/maintain-s/history/power/stats/:period{month|year}', async c => {
  const plants = countedPlants(c, await bodyOf<StatisticsFilter>(c));
  const now = reportedUntil(c);
  const {boundaries, getPartDate} = periodOf(c);
  const sums = boundaries.slice(1).map(() => 0);
  for (const plant of plants) {
    generationBetween(plant, boundaries, now).forEach(
      (made, index) => (sums[index] = (sums[index] ?? 0) + made),
    );
  }
  const items = sums
    .map((generationValue, index) => ({...getPartDate(boundaries[index] ?? 0), generationValue}))
    .filter(({generationValue}) => generationValue > 0);
  const generationTotal = items.reduce((sum, {generationValue}) => sum + generationValue, 0);
  return c.json({
    items: items.map(item => asWritten(item)),
    generationTotal: rounded(generationTotal),
  });
});
