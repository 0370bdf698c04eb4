import {ApiError} from '../apiError';
import type {ForcedAnswer} from '../controls';
import {createRoutes, parseJsonBody} from '../endpointHelpers';

/**
 * Endpoints with which tests control the service. They affect both data centres, whichever one gets the request.
 */
export const testControlRoutes = createRoutes();

testControlRoutes.post('/_control/answer', async c => {
  const answer = await parseJsonBody<ForcedAnswer>(c);
  const {path, status = 200} = answer;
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
