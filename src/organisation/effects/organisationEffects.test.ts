/*
 * Checks how the record of the user's organisation is loaded and saved, and what ends up in the
 * store. Most tests replace the HTTP responses through `start`, dispatch an action, and then
 * compare the request bodies and the state. The tests for parallel changes also wrap `fetch`, to
 * let a save affect later loads or to delay a response. The last test uses the simulated service
 * instead, because it has to execute a request whose response is lost.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {saveToken} from '@/foundation/storage/tokens';
import {REQUEST_BUSINESS_INFO, REQUEST_EDIT_BUSINESS_REGISTER_INFO} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {organisationEffects} from './organisationEffects';

/**
 * `ofLaterVersions` is a field that the app does not know. It must survive a save, because the
 * service replaces the whole record. `businessType` "1,3" becomes the permission list ['1', '3']
 * in the store.
 */
const stored = {
  org: {
    id: 9,
    adminId: 5,
    category: 2,
    areaId: 81,
    timezone: 'Europe/Berlin',
    businessType: '1,3',
    ofLaterVersions: 'x',
  },
  nameList: [
    {language: 'en', name: 'Feld Solar'},
    {language: 'sw', name: 'Feld Sol'},
  ],
  memberCount: 3,
  adminName: 'Ada',
  adminEmail: 'ada@vantrelo.test',
};
const germany = {id: 81, name: 'Germany'};

const show = jest.fn();
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
});

/**
 * The keys are parts of addresses, and a number as the value is an HTTP status. `answers` comes
 * last, so a test can replace a default response. The question mark in "/acc/org?" keeps loading
 * apart from saving, which uses "/acc/org/my".
 */
function start(answers: Record<string, unknown> = {}) {
  const requests = mockResponses({
    '/acc/org/my': {},
    '/acc/org?': stored,
    '/searchAreaById/81': germany,
    ...answers,
  });
  const saved = () =>
    requests
      .filter(({address}) => address.endsWith('/acc/org/my'))
      .map(({options}) => JSON.parse(options.body as string));
  return {...createTestStore(organisationEffects), saved};
}

// A change of `org` is merged field by field, but `nameList` replaces all names. In the second
// row, only the Swahili name is sent, so the English one is gone from the saved record.
test.each([
  ['the category', {org: {category: 3}}, {org: {...stored.org, category: 3}}],
  ['the names', {nameList: [stored.nameList[1]]}, {nameList: [stored.nameList[1]]}],
])('saving %s of the organisation keeps all other fields of its record', async (_, params, changed) => {
  const {dispatchAndWait, saved, getState} = start();
  expect(await dispatchAndWait(REQUEST_EDIT_BUSINESS_REGISTER_INFO, {params})).toEqual([true]);
  expect(saved()).toEqual([{...stored, ...changed}]);
  // The mocked response still contains the old record after the save, so only fields that did not
  // change are compared here.
  expect(getState().mine.organization).toMatchObject({id: 9, areaInfo: germany});
});

// In the first two rows, saving would lose data, because the missing fields cannot be filled in.
// In the third row, the empty list counts as a change and is not replaced by the current names.
test.each([
  ['the current record cannot be loaded', {'/acc/org?': 500}, {}, undefined],
  ['the response does not contain the record', {'/acc/org?': {nameList: stored.nameList}}, {}, undefined],
  ['the organisation would have no name', {}, {nameList: []}, 'Business name cannot be empty'],
])('does not save a change of the organisation if %s', async (_, answers, params, message) => {
  const {dispatchAndWait, saved} = start(answers);
  expect(await dispatchAndWait(REQUEST_EDIT_BUSINESS_REGISTER_INFO, {params})).toEqual([false]);
  expect(saved()).toEqual([]);
  expect(show.mock.lastCall?.[0].text).toBe(message);
});

test('two changes of the organisation at the same time are both saved', async () => {
  const current = structuredClone(stored);
  const {dispatchAndWait, saved} = start({'/acc/org?': current});
  const {fetch} = globalThis;
  globalThis.fetch = async (...request) => {
    const {method, body} = request[1]!;
    // Copies each saved record into the object that the mock returns, so the next load sees it as
    // it would with a real service.
    if (method === 'POST') Object.assign(current, JSON.parse(body as string));
    return fetch(...request);
  };
  const changes = [{category: 3}, {type: 2}].map(org =>
    dispatchAndWait(REQUEST_EDIT_BUSINESS_REGISTER_INFO, {params: {org}}),
  );
  expect(await Promise.all(changes)).toEqual([[true], [true]]);
  // The second save must already contain category 3 from the first. If both had loaded the record
  // before either was saved, it would send category 2 again and undo the first change.
  expect(saved()).toMatchObject([{org: {category: 3}}, {org: {category: 3, type: 2}}]);
});

test('loads the organisation again if it was changed while it was loading', async () => {
  const current = structuredClone(stored);
  const {dispatchAndWait, getState} = start({'/acc/org?': current});
  const {fetch} = globalThis;
  let release = () => {};
  const isLate = new Promise<void>(resolve => (release = resolve));
  globalThis.fetch = async (...request) => {
    // The text is read before the wait, so this response keeps the old category 2 although it is
    // delivered after the change.
    const answer = await fetch(...request);
    const text = await answer.text();
    await isLate;
    return {...answer, text: async () => text};
  };
  const first = dispatchAndWait(REQUEST_BUSINESS_INFO);
  await waitForPromises();
  // The first request is already waiting at this point. With the original `fetch` restored, the
  // save and the repeated load are not held back.
  globalThis.fetch = fetch;

  current.org.category = 3;
  await dispatchAndWait(REQUEST_EDIT_BUSINESS_REGISTER_INFO, {params: {org: {category: 3}}});
  // The save has increased the change counter, so the late response is discarded and the record is
  // loaded again, now with category 3.
  release();
  expect(await first).toMatchObject([true, {category: 3}]);
  expect(getState().mine.organization.category).toBe(3);
});

// The new store has no earlier region to fall back on, so `areaInfo` is an empty object.
test('loads the organisation even if its region cannot be loaded', async () => {
  const {dispatchAndWait, getState} = start({'/searchAreaById/81': 404});
  expect(await dispatchAndWait(REQUEST_BUSINESS_INFO)).toMatchObject([true, {id: 9, areaInfo: {}}]);
  expect(show).not.toHaveBeenCalled();
  expect(getState().permissionInfo.viewPermissionList).toEqual(['1', '3']);
});

test('keeps the region of the organisation if it cannot be loaded again', async () => {
  const {dispatchAndWait, getState} = start();
  await dispatchAndWait(REQUEST_BUSINESS_INFO);
  // Replaces the responses but keeps the store, which still holds the region for area 81. It may
  // be reused only because the area ID is the same in the new record.
  mockResponses({'/acc/org?': stored, '/searchAreaById/81': 500});
  await dispatchAndWait(REQUEST_BUSINESS_INFO);
  expect(getState().mine.organization.areaInfo).toEqual(germany);
});

test('shows a saved change of the organisation even if the response is lost', async () => {
  const service = connectService();
  await saveToken(createSession(service.worlds.CHINA, {accountId: 1002, organisationId: 501}));
  const {dispatchAndWait, getState} = createTestStore(organisationEffects);
  const change = {nameList: [{language: 'en', name: 'Feld Energy'}], org: {category: 3}};
  // After the loss, the record is loaded and its editable fields are compared with those sent.
  // They match, so the save counts as successful and the new record reaches the store.
  service.loseAnswerTo('/acc/org/my');
  expect(await dispatchAndWait(REQUEST_EDIT_BUSINESS_REGISTER_INFO, {params: change})).toEqual([true]);
  expect(getState().mine.organization).toMatchObject({name: 'Feld Energy', category: 3});
  expect(show).not.toHaveBeenCalled();
});
