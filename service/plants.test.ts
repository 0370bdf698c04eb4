/**
 * @jest-environment node
 */
import {Installation} from './installation';
import {startService} from './testClient';

/**
 * It is 15:05 in Central Europe and 21:05 in China, so both are still on the 17th. With the clock
 * frozen, figures from several requests of one test can be compared.
 */
const now = Date.parse('2026-06-17T13:05:00Z');
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
afterEach(() => jest.restoreAllMocks());

/**
 * Station fields other than id and name are unknown, so the tests pass figures through Number
 * before they compare them. Number turns null into 0, which a comparison has to rule out
 * separately.
 */
type Row = {
  station: Record<string, unknown> & {id: number; name: string};
  following: boolean;
  tags: {id: number}[];
};
/**
 * The total counts the whole filtered list, while data holds one page of it, at most 20 rows here.
 */
type Page = {total: number; data: Row[]};

async function startAsInstaller(installation?: Installation) {
  const service = startService(installation);
  const token = await service.signIn('installer', 501);
  // The status is dropped, so a refusal shows up as a record with a code. A call with a body
  // writes and one without reads; other methods have to be named.
  const request = async (path: string, body?: unknown, method?: string) =>
    (await service.callService(path, {token, body, method})).data;
  const search = (query: string, body: object = {}): Promise<Page> =>
    request(`/maintain-s/operating/station/v2/search?size=20&${query}`, body);
  return {...service, token, request, search};
}

test('the plant count for each status equals the length of the plant list with this status filter', async () => {
  const {request, search} = await startAsInstaller();
  const station = {powerTypeList: ['PV'], region: {nationId: 81, level1: null}, type: 'HOUSE_ROOF'};
  const counts = await request('/maintain-s/operating/station/v2/status/counting', {station, tagIds: []});
  const found = async (state: object) => (await search('page=1', {station: {...station, ...state}})).total;
  // The expected counts come from the list itself, one search per status on top of the same
  // station filter, so they hold for whatever plants the installation contains.
  expect(counts).toEqual({
    total: await found({}),
    communicationNormal: await found({networkStatus: 'NORMAL'}),
    communicationPartialOffline: await found({networkStatus: 'PARTIAL_OFFLINE'}),
    communicationAllOffline: await found({networkStatus: 'ALL_OFFLINE'}),
    communicationNoDevice: await found({networkStatus: 'NO_DEVICE'}),
    alertAlerting: await found({warningStatus: 'ALERTING'}),
    alertNormal: await found({warningStatus: 'NORMAL'}),
  });
  // Two endpoints that both found nothing would also agree. These fixed counts show that the
  // status filters do select plants.
  expect(counts).toMatchObject({communicationAllOffline: 1, communicationNoDevice: 1});
});

// The function in each case reads the sort key from a row. Names are compared in lower case, and
// figures as numbers, because as text "1000" would come before "9".
test.each([
  ['name', 'ASC', ({name}: Row['station']) => name.toLowerCase()],
  [
    'generation_upload_total_offset',
    'DESC',
    (row: Row['station']) => Number(row.generationUploadTotalOffset),
  ],
  ['generation_capacity', 'ASC', (row: Row['station']) => Number(row.generationCapacity)],
])(
  'the plant list sorted by %s %s contains each plant once, in the right order',
  async (property, direction, value) => {
    const {search} = await startAsInstaller();
    const rows: Row[] = [];
    // A start value of 1 lets the loop begin; the first answer replaces it. With 45 plants, the
    // pages would bring 20, 20 and 5 rows, and the loop would end after the third.
    let total = 1;
    for (let page = 1; rows.length < total; page++) {
      const answer = await search(`page=${page}&order.property=${property}&order.direction=${direction}`);
      // An empty page before the total is reached would otherwise keep the loop running forever.
      expect(answer.data.length).toBeGreaterThan(0);
      total = answer.total;
      rows.push(...answer.data);
    }
    // If two pages overlapped, the rows would reach the total while some plants were missing.
    // Counting distinct ids reveals that.
    expect(new Set(rows.map(({station}) => station.id)).size).toBe(total);
    const values = rows.map(({station}) => value(station));
    // The operators < and > work for names and for numbers alike. Only values are compared, not
    // ids, so plants with equal values may stand in either order.
    const sorted = [...values].sort((one, other) => (one < other ? -1 : Number(one > other)));
    expect(values).toEqual(direction === 'DESC' ? sorted.reverse() : sorted);
  },
);

// Limits arrive as text or as numbers, and both have to work. The case with 7.8 as minimum and
// maximum shows that both limits are inclusive, and its empty level3 must not exclude the plant.
test.each([
  ['a part of the name', {station: {name: 'FARM'}}, [9011]],
  ['a range of capacities', {station: {minInstalledCapacity: '4800', maxInstalledCapacity: '5000'}}, [9014]],
  [
    'a region with empty levels',
    {
      station: {
        region: {nationId: 81, level1: 8102, level2: 810202, level3: ''},
        type: 'HOUSE_ROOF',
        minInstalledCapacity: 7.8,
        maxInstalledCapacity: 7.8,
      },
    },
    [9016],
  ],
  ['plants of other owners', {station: {stationSource: 1}}, [9021, 9001]],
  ['followed plants', {following: 'true'}, [9014, 9011]],
  ['one of several tags', {tagIds: ['602', '605'], station: {minInstalledCapacity: 4000}}, [9014]],
])('the plant list can be filtered by %s', async (_, body, ids) => {
  const {search} = await startAsInstaller();
  const {data} = await search('page=1', body);
  // Both sides are sorted in the same way, so the order of the answer plays no part here.
  expect(data.map(({station}) => station.id).sort()).toEqual([...ids].sort());
});

test('plant list, overview, plant page and device list contain the same production of a plant', async () => {
  const {request, search} = await startAsInstaller();
  const {data} = await search('page=1', {station: {name: 'Isarhof'}});
  const {station} = data[0] as Row;
  const page = await request('/maintain-s/fast/system/9011');
  // Two digits allow a difference of less than 0.005, which leaves room for rounding in the list.
  // The update time is in seconds, the mocked clock in milliseconds.
  expect(page).toMatchObject({
    generationPower: expect.closeTo(Number(station.generationPower), 2),
    generationValue: expect.closeTo(Number(station.generationValue), 2),
    generationTotal: expect.closeTo(Number(station.generationTotal), 2),
    lastUpdateTime: now / 1000,
  });
  const {statistics, records} = await request(
    '/maintain-s/history/power/9011/stats/month?year=2026&month=06',
  );
  expect(statistics.generationValue).toBeCloseTo(page.generationMonth, 2);
  // One record for each day of June up to the 17th; days still to come have none.
  expect(records).toHaveLength(17);
  const analysis = await request('/maintain-s/history/power/analysis/9011/month?year=2026&month=6');
  // Energy used, fed into the grid and charged must add up to what the plant produced in the
  // month.
  expect(analysis.gvForUse + analysis.gvForGrid + analysis.gvForCharge).toBeCloseTo(page.generationMonth, 2);

  const summary = await request('/maintain-s/operating/station/generation/summary', {powerTypes: ['PV']});
  const month = await request('/maintain-s/history/power/stats/month?year=2026&month=6', {
    powerTypeList: ['PV'],
  });
  // These are sums over many plants, so the tolerance is wider: less than 0.05.
  expect(month.generationTotal).toBeCloseTo(summary.generationMonth, 1);
  const inverters = await request('/maintain-s/fast/device/9011/device-list?deviceType=INVERTER');
  const sum = inverters.reduce((total: number, {generation}: {generation: number}) => total + generation, 0);
  expect(sum).toBeCloseTo(page.generationValue, 2);
});

test("today's production in the overview equals its bar in the month chart, even if the next day has begun in China", async () => {
  // Date takes local time and counts months from 0, so 5 is June. In a process on Central European
  // time, this is 18:00 UTC and already 02:00 on the 18th in China.
  const evening = new Date(2026, 5, 17, 20).getTime();
  jest.spyOn(Date, 'now').mockReturnValue(evening);
  const {request} = await startAsInstaller();
  const {generationDay} = await request('/maintain-s/operating/station/generation/summary', {});
  const {items} = await request('/maintain-s/history/power/stats/month?year=2026&month=6', {});
  // Without this, a summary and a bar that were both 0 would pass the comparison below.
  expect(generationDay).toBeGreaterThan(1000);
  expect(items.find(({day}: {day: number}) => day === 17).generationValue).toBeCloseTo(generationDay, 1);
});

test('a plant that is offline has no current values, neither on its page nor in lists', async () => {
  const {request, search} = await startAsInstaller();
  const {data} = await search('page=1', {station: {networkStatus: 'ALL_OFFLINE'}});
  const {station: row} = data[0] as Row;
  const page = await request(`/maintain-s/operating/system/${row.id}`);
  // Current values must be null and not 0, since 0 would claim that the plant reports no
  // production.
  const unknown = {generationPower: null, generationValue: null, fullPowerHoursDay: null};
  expect(row).toMatchObject({...unknown, generationCapacity: null, prYesterday: null});
  expect(page).toMatchObject({...unknown, incomeValue: null});
  // The month's production stays known while the plant is offline. The lower limit also rules out
  // null, which Number would turn into 0.
  expect(Number(row.generationMonth)).toBeGreaterThan(1);
  expect(Number(row.generationMonth)).toBeCloseTo(page.generationMonth, 2);
  const [inverter] = await request(`/maintain-s/fast/device/${row.id}/device-list?deviceType=INVERTER`);
  expect(inverter).toMatchObject({generationPower: null, generation: null});
});

test('saving a plant replaces all of its fields except the creation date', async () => {
  const {request} = await startAsInstaller();
  const {station, finance} = await request('/maintain-s/station/9011/detail');
  // The phone number is left out of the saved record, and must therefore be gone afterwards.
  const {contactPhone: _lost, ...kept} = station;
  await request('/maintain-s/station/9011', {station: {...kept, nmi: '7', createdDate: 1}, finance});
  // The kept fields include the stored creation date, so equality also shows that the 1 sent for
  // it was ignored.
  expect(await request('/maintain-s/station/9011/detail')).toEqual({
    station: {...kept, nmi: '7'},
    finance,
    metering: {},
  });
});

test('tags can be created, assigned to a plant and deleted, and a plant has at most five', async () => {
  const {request, search} = await startAsInstaller();
  // Spaces around a name do not make it a new one.
  expect(await request('/tag-s/tag', {name: ' South '})).toEqual({code: 'TAG_NAME_DUPLICATE'});
  const id = await request('/tag-s/tag', {name: 'Flat roof'});
  expect(await request('/maintain-s/station/9014/tags', [id])).toEqual({code: 'TAG_COUNT_EXCEED'});
  // The plant already has five tags, so one has to go before the new one fits.
  await request('/maintain-s/station/9014/tags', [601], 'DELETE');
  await request('/maintain-s/station/9014/tags', [id]);
  expect((await search('page=1', {tagIds: [id]})).data.map(({tags}) => tags.length)).toEqual([5]);
  // Deleting a tag also takes it off the plants that carry it: five tags become four.
  await request('/tag-s/tag/batch', [id], 'DELETE');
  expect(await request('/maintain-s/station/9014/tags')).toHaveLength(4);
});

test('a page of a list with 10,000 plants takes less than 50 ms of CPU time, and is the same after a restart', async () => {
  const {search} = await startAsInstaller(new Installation({plants: 10_000}));
  const took: number[] = [];
  let page: Page | undefined;
  for (let number = 1; number <= 8; number++) {
    const before = process.cpuUsage();
    page = await search(`page=${number}&order.property=name&order.direction=ASC`, {
      station: {powerTypeList: ['PV']},
    });
    // Other processes on the machine have little effect on the CPU time.
    const {user, system} = process.cpuUsage(before);
    took.push((user + system) / 1000);
  }
  expect(page?.total).toBeGreaterThan(9_999);
  // The fastest of eight requests counts, so that warming up or a garbage collection during some
  // of them does not fail the test.
  expect(Math.min(...took)).toBeLessThan(50);

  const again = await startAsInstaller(new Installation({plants: 10_000}));
  // The variable holds the last page of the loop, so page 8 of the second installation is compared
  // with page 8 of the first.
  expect(await again.search('page=8&order.property=name&order.direction=ASC')).toEqual(page);
});
