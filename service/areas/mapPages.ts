/** The page on which one chooses the place of a plant, with all that it draws. It needs no map service. */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {routes} from '../routes';
import {regionName} from '../world/languages';
import {outlinesForMaps} from '../world/outlines';
import {regions} from '../world/regions';

export const mapPageRoutes = routes();

const base = '/map-pages/v1';
const read = (file: string) => readFileSync(join(__dirname, '../pages/map', file), 'utf8');

mapPageRoutes.get(`${base}/plant-create-iframe-app.html`, c => c.html(read('page.html')));

/** Written with types, which a browser cannot read. */
mapPageRoutes.get(`${base}/scripts/:name{[a-z]+}`, async c => {
  const {ModuleKind, ScriptTarget, transpileModule} = await import('typescript');
  const {outputText} = transpileModule(read(`${c.req.param('name')}.ts`), {
    compilerOptions: {target: ScriptTarget.ES2022, module: ModuleKind.ES2022},
  });
  return c.body(outputText, 200, {'content-type': 'text/javascript; charset=utf-8'});
});

mapPageRoutes.get(`${base}/outlines.json`, c => c.json(outlinesForMaps()));

mapPageRoutes.get(`${base}/places.json`, c =>
  c.json(
    regions
      .filter(({level, totalLevel}) => level === 1 || level === totalLevel)
      .map(region => ({
        name: regionName(c.req.query('language') ?? 'en', region),
        latitude: region.latitude,
        longitude: region.longitude,
        isCountry: region.level === 1,
      })),
  ),
);
