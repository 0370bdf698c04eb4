import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {createRouter} from '../endpointHelpers';
import {regionName} from '../world/languages';
import {createMapOutlines} from '../world/outlines';
import {regions} from '../world/regions';

/**
 * The map page on which users select the location of a plant, with its scripts and data. It needs no external map
 * service.
 */
export const mapPageRoutes = createRouter();

const basePath = '/map-pages/v1';
const readPageFile = (file: string) => readFileSync(join(__dirname, '../pages/map', file), 'utf8');

mapPageRoutes.get(`${basePath}/plant-create-iframe-app.html`, c => c.html(readPageFile('page.html')));

/** Compiles a TypeScript file of the map page, because browsers only run JavaScript. */
mapPageRoutes.get(`${basePath}/scripts/:name{[a-z]+}`, async c => {
  const {ModuleKind, ScriptTarget, transpileModule} = await import('typescript');
  const {outputText} = transpileModule(readPageFile(`${c.req.param('name')}.ts`), {
    compilerOptions: {target: ScriptTarget.ES2022, module: ModuleKind.ES2022},
  });
  return c.body(outputText, 200, {'content-type': 'text/javascript; charset=utf-8'});
});

mapPageRoutes.get(`${basePath}/outlines.json`, c => c.json(createMapOutlines()));

mapPageRoutes.get(`${basePath}/places.json`, c =>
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
