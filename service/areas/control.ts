/*
 * Lets tests force answers, read the noted requests and the verification codes, and reset the
 * installation. All of it works on the shared `installation`, not on the world of the request.
 */
import type {ForcedAnswer} from '../controls';
import {Refusal} from '../refusal';
import {bodyOf, routes} from '../routes';

/**
 * Endpoints with which tests control the service. They affect both data centres, whichever one gets the request.
 */
export const controlRoutes = routes();

controlRoutes.post('/_control/answer', async c => {
  const answer = await bodyOf<ForcedAnswer>(c);
  const {path, status = 200} = answer;
  // `Response.json` throws for a status outside 200 to 599, so such a value is refused here,
  // before it can break a later request.
  if (typeof path !== 'string' || !Number.isInteger(status) || status < 200 || status > 599) {
    throw new Refusal('PARAM_ERROR');
  }
  c.var.installation.controls.force(answer);
  return c.json({});
});

controlRoutes.get('/_control/requests', c => c.json(c.var.installation.controls.requests));

controlRoutes.get('/_control/codes', c =>
  c.json(
    Object.values(c.var.installation.worlds).flatMap(({dataCentre, codes}) =>
      codes.map(code => ({dataCentre, ...code})),
    ),
  ),
);

controlRoutes.post('/_control/reset', c => {
  c.var.installation.reset();
  return c.json({});
});
