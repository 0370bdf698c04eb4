import {createRouter, parseJsonBody} from '../endpointHelpers';
import {parsePeriod} from '../period';
import {findPlantsForStatistics, getLastReportTime, type StatisticsFilter} from '../plantFilter';
import {toDayNumber} from '../world/energy/calendar';
import {calculateGeneration, calculateGenerationBetween} from '../world/energy/periods';
import {formatNumbers, roundOrNull} from '../world/numbers';
import {getPlantLocation, type Plant} from '../world/plants';

/** The total production of all plants that the caller may see. */
export const overviewRoutes = createRouter();

/**
 * Returns the current year, month and day in the time zone of the server. In a demonstration, this is also the user's
 * time zone. Each period consists of its first day and the first day after it.
 */
function getServerPeriods(now: number) {
  const date = new Date(now);
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return {
    year: [toDayNumber(year), toDayNumber(year + 1)],
    month: [toDayNumber(year, month), toDayNumber(year, month + 1)],
    day: [toDayNumber(year, month, day), toDayNumber(year, month, day + 1)],
  };
}

overviewRoutes.post('/maintain-s/operating/station/generation/summary', async c => {
  const plants = findPlantsForStatistics(c, await parseJsonBody<StatisticsFilter>(c));
  const now = getLastReportTime(c);
  const sumOverPlants = (value: (plant: Plant) => number) =>
    plants.reduce((sum, plant) => sum + value(plant), 0);
  // Use the same calendar days for all plants, as the charts do, although plants in other time zones may already have
  // the next day.
  const sumProduction = (period: number[]) =>
    sumOverPlants(plant => calculateGenerationBetween(plant, period, now)[0] ?? 0);
  const {day, month, year} = getServerPeriods(c.var.world.now());
  return c.json(
    formatNumbers({
      generationPower: sumOverPlants(plant => calculateGeneration(plant, now).power),
      installedCapacity: sumOverPlants(plant => getPlantLocation(plant).capacity),
      generationDay: sumProduction(day),
      generationMonth: sumProduction(month),
      generationYear: sumProduction(year),
      generationTotal: sumOverPlants(plant => calculateGeneration(plant, now).total),
    }),
  );
});

/**
 * Returns the production on each day of a month, or in each month of a year. Days and months without production are
 * left out.
 */
overviewRoutes.post('/maintain-s/history/power/stats/:period{month|year}', async c => {
  const plants = findPlantsForStatistics(c, await parseJsonBody<StatisticsFilter>(c));
  const now = getLastReportTime(c);
  const {boundaries, getPartDate} = parsePeriod(c);
  const sums = boundaries.slice(1).map(() => 0);
  for (const plant of plants) {
    calculateGenerationBetween(plant, boundaries, now).forEach(
      (made, index) => (sums[index] = (sums[index] ?? 0) + made),
    );
  }
  const items = sums
    .map((generationValue, index) => ({...getPartDate(boundaries[index] ?? 0), generationValue}))
    .filter(({generationValue}) => generationValue > 0);
  const generationTotal = items.reduce((sum, {generationValue}) => sum + generationValue, 0);
  return c.json({
    items: items.map(item => formatNumbers(item)),
    generationTotal: roundOrNull(generationTotal),
  });
});
