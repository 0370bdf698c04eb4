/*
 * Builds the HTTP application of one data centre from middleware and routes, whose order of
 * registration matters. A request first gets its CORS headers and the world of its data centre,
 * which the endpoints read from the context. The test controls are mounted before the middleware
 * that forces and notes answers, so requests to them are neither replaced nor recorded. The
 * ordinary endpoints come after it.
 */
import {cors} from 'hono/cors';
import {ApiError} from './apiError';
import {allRoutes} from './areas';
import {testControlRoutes} from './areas/testControl';
import {createRouter} from './endpointHelpers';
import type {Installation} from './installation';
import type {DataCentre} from './world/world';

/** Request headers that browsers may send from another origin. */
const allowHeaders = [
  'authorization',
  'content-type',
  'log-platform-code',
  'log-channel',
  'log-system-version',
  'log-client-version',
  'log-client-inner-version',
  'log-area',
  'log-lan',
];

/**
 * Creates the service of one data centre. The folder `areas/` holds its endpoints, `world/` its data. Endpoints
 * check the permissions of a request with `authenticate`.
 */
export function createService(installation: Installation, dataCentre: DataCentre) {
  const app = createRouter();

  app.use(cors({origin: '*', allowHeaders, allowMethods: ['GET', 'POST', 'PUT', 'DELETE'], maxAge: 600}));
  app.use(async (c, next) => {
    c.set('installation', installation);
    c.set('world', installation.worlds[dataCentre]);
    await next();
  });
  app.route('/', testControlRoutes);

  app.use(async (c, next) => {
    const {controls} = installation;
    const {method, path} = c.req;
    const forced = controls.take(method, path);
    if (forced?.delay) await new Promise(resolve => setTimeout(resolve, forced.delay));
    // An entry with only a delay slows the request down and then lets the real endpoint answer.
    // Testing for the key `body` lets a forced `null` count as a body.
    if (forced && (forced.status !== undefined || 'body' in forced)) {
      const {body = {}, status = 200} = forced;
      c.res = Response.json(body, {status});
    } else {
      await next();
    }
    const authorised = !!c.req.header('authorization');
    // Noted after the answer exists, so the record has the status that was really sent.
    controls.note({dataCentre, method, path, query: c.req.query(), authorised, status: c.res.status});
  });

  for (const area of allRoutes) app.route('/', area);

  app.notFound(c => c.json({code: 'NOT_EXIST'}, 404));
  app.onError((error, c) => {
    if (error instanceof ApiError) return c.json({code: error.code}, error.status);
    console.error(error);
    return c.json({code: 'sorry_for_server_exception'}, 500);
  });
  return app;
}
