/*
 * Calls the request functions with mocked responses and compares what they send: the method, the
 * path with its query, and the body.
 */
import {mockResponses} from '@/testing/testStore';
import * as service from './plantService';

// In the counting row, `networkStatus` is dropped, `name` replaces its default, and the region
// comes from `anyRegionFilter`. `following` is undefined there, so JSON leaves it out of the body.
test.each([
  [
    'sends `authOpen: false` as text',
    () => service.updatePlantAuthorizeLimitedState({plantId: 5, authOpen: false}),
    'POST /maintain-s/station/5/auth/config?authOpen=false',
    {},
  ],
  [
    'sends the ids of the plants to delete as a list',
    () => service.deletePlant({plantIds: [5]}),
    'DELETE /maintain-s/station',
    [5],
  ],
  [
    'requests the newest photos first',
    () => service.getPlantPictureList({plantId: 5}),
    'GET /maintain-s/station/5/images?page=1&size=50&order.direction=DESC&order.property=id',
    undefined,
  ],
  [
    'ignores the status filter when it counts plants by status',
    () => service.getPlantListStatusCountInfo({name: 'Oak', networkStatus: 'NORMAL', tagIds: [1]}),
    'POST /maintain-s/operating/station/v2/status/counting',
    {
      tagIds: [1],
      relatedUserIds: [],
      externalUserEntityRelIdList: [],
      externalCompanyEntityRelIdList: [],
      station: {
        name: 'Oak',
        powerTypeList: ['PV'],
        region: {nationId: '', level1: '', level2: '', level3: '', level4: '', level5: '', timezone: ''},
      },
    },
  ],
])('%s', async (_, send, line, body) => {
  const requests = mockResponses({'': {}});
  await send();
  const {address, options} = requests[0]!;
  // The host is left out of the comparison, but the query is kept because `authOpen` and the
  // paging values travel in it.
  const {pathname, search} = new URL(address);
  expect(`${options.method} ${pathname}${search}`).toBe(line);
  // A request without a body yields undefined here, which is what the GET row expects.
  expect(options.body && JSON.parse(String(options.body))).toEqual(body);
});

// The call resolves with a false `status` instead of rejecting, so callers can handle it like any
// other failed request.
test('sends no request for a plant without an id', async () => {
  const requests = mockResponses({'': {}});
  expect((await service.modifyPlantCover({plantId: '', url: 'x'})).status).toBe(false);
  expect(requests).toEqual([]);
});
