/** What all plants of the caller have made together. */
import {periodOf} from '../period';
import {countedPlants, reportedUntil, type StatisticsFilter} from '../plantFilter';
import {bodyOf, routes} from '../routes';
import {dayOf} from '../world/energy/calendar';
import {generationBetween, generationOf} from '../world/energy/periods';
import {asWritten, rounded} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';

export const overviewRoutes = routes();

/** The year, the month and the day that it is for whoever looks: the demonstration runs on his machine. */
function currentPeriods(now: number) {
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
  const sumOf = (value: (plant: Plant) => number) => plants.reduce((sum, plant) => sum + value(plant), 0);
  // As the history below has it, where plants elsewhere may have begun their next day.
  const madeIn = (period: number[]) => sumOf(plant => generationBetween(plant, period, now)[0] ?? 0);
  const {day, month, year} = currentPeriods(c.var.world.now());
  return c.json(
    asWritten({
      generationPower: sumOf(plant => generationOf(plant, now).power),
      installedCapacity: sumOf(plant => placeOf(plant).capacity),
      generationDay: madeIn(day),
      generationMonth: madeIn(month),
      generationYear: madeIn(year),
      generationTotal: sumOf(plant => generationOf(plant, now).total),
    }),
  );
});

/** One item for each day of a month or month of a year, as far as they have begun. */
overviewRoutes.post('/maintain-s/history/power/stats/:period{month|year}', async c => {
  const plants = countedPlants(c, await bodyOf<StatisticsFilter>(c));
  const now = reportedUntil(c);
  const {begins, nameOf} = periodOf(c);
  const sums = begins.slice(1).map(() => 0);
  for (const plant of plants) {
    generationBetween(plant, begins, now).forEach((made, index) => (sums[index] = (sums[index] ?? 0) + made));
  }
  const items = sums
    .map((generationValue, index) => ({...nameOf(begins[index] ?? 0), generationValue}))
    .filter(({generationValue}) => generationValue > 0);
  const generationTotal = items.reduce((sum, {generationValue}) => sum + generationValue, 0);
  return c.json({
    items: items.map(item => asWritten(item)),
    generationTotal: rounded(generationTotal),
  });
});
