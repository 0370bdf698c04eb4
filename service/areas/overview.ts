/** What all plants of the caller have made together. */
import {periodOf} from '../period';
import {countedPlants, reportedUntil, type StatisticsFilter} from '../plantFilter';
import {bodyOf, routes} from '../routes';
import {generationBetween, generationOf} from '../world/energy/periods';
import {asWritten, rounded} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';

export const overviewRoutes = routes();

const sumOf = (plants: Plant[], value: (plant: Plant) => number) =>
  plants.reduce((sum, plant) => sum + value(plant), 0);

overviewRoutes.post('/maintain-s/operating/station/generation/summary', async c => {
  const plants = countedPlants(c, await bodyOf<StatisticsFilter>(c));
  const now = reportedUntil();
  const made = plants.map(plant => generationOf(plant, now));
  const sum = (name: keyof (typeof made)[number]) => made.reduce((total, one) => total + one[name], 0);
  return c.json(
    asWritten({
      generationPower: sum('power'),
      installedCapacity: sumOf(plants, plant => placeOf(plant).capacity),
      generationDay: sum('day'),
      generationMonth: sum('month'),
      generationYear: sum('year'),
      generationTotal: sum('total'),
    }),
  );
});

/** One item for each day of a month or month of a year, as far as they have begun. */
overviewRoutes.post('/maintain-s/history/power/stats/:period{month|year}', async c => {
  const plants = countedPlants(c, await bodyOf<StatisticsFilter>(c));
  const now = reportedUntil();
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
