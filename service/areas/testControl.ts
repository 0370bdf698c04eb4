/*
 * Lets tests force answers, read the recorded requests and verification codes, and reset the
 * installation. Everything goes through the shared `installation`, and nothing here asks for a
 * signed-in caller.
 */
import {ApiError} from '../apiError';
import type {ForcedAnswer} from '../controls';
import {createRouter, parseJsonBody} from '../endpointHelpers';

/** Endpoints with which tests control the service. They always affect both data centres. */
export const testControlRoutes = createRouter();

testControlRoutes.post('/_control/answer', async c => {
  const answer = await parseJsonBody<ForcedAnswer>(c);
  const {path, status = 200} = answer;
  // Statuses 200 to 599 pass. The default of 200 serves only this check, because `force` receives
  // the body as it was sent.
  if (typeof path !== 'string' || !Number.isInteger(status) || status < 200 || status > 599) {
    throw new ApiError('PARAM_ERROR');
  }
  c.var.installation.controls.force(answer);
  return c.json({});
});

testControlRoutes.get('/_control/requests', c => c.json(c.var.installation.controls.requests));

testControlRoutes.get('/_control/codes', c =>
  c.json(
    Object.values(c.var.installation.worlds).flatMap(({dataCentre, codes}) =>
      codes.map(code => ({dataCentre, ...code})),
    ),
  ),
);

testControlRoutes.post('/_control/reset', c => {
  c.var.installation.reset();
  return c.json({});
});
