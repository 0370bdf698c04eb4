/**
 * @jest-environment node
 */
import {startService} from './testClient';
import {demonstrationPassword, hashPassword} from './world/people';

// Keeps log output out of the test report. The clock stays real in these tests unless one of them
// sets it.
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());

test('signing out of the organisation view does not delete the token of the personal view', async () => {
  const {callService, requestToken, signIn} = startService();
  // Without an organisation, the session opens the personal view, in which the account asks for
  // itself.
  const personal = await signIn('group');
  const own = await callService('/user-s/acc/org/login-user', {token: personal});
  expect(own.data).not.toHaveProperty('orgUser');
  const {data: organisations} = await callService('/user-s/acc/org/my', {token: personal});
  expect(organisations.map(({org}: {org: {id: number}}) => org.id)).toEqual([502, 503, 504]);

  // A second session of the same account, beside the first. The language in the address decides in
  // which language the organisation's name comes back.
  const member = await signIn('group', 503);
  const {data} = await callService('/user-s/acc/org/login-user?language=zh', {token: member});
  expect(data).toMatchObject({orgUser: {roleId: 6}, organization: {id: 503, name: '拉戈屋顶电站'}});

  // A valid token is not enough to switch: the account must also be a member of the organisation
  // asked for, and it does not belong to 501.
  const rejected = await requestToken({grant_type: 'switch_org', org_id: '501', access_token: member});
  expect(rejected).toMatchObject({status: 412, data: {code: 'USER_NOT_EXIST_IN_ORGANIZATION'}});

  // Sessions are stored by token, so signing out ends just the one whose token is sent. The
  // personal token must keep working.
  await callService('/oauth2-s/oauth/logout', {token: member, body: {}});
  expect((await callService('/user-s/acc/org/login-user', {token: member})).status).toBe(401);
  expect((await callService('/user-s/acc/org/login-user', {token: personal})).status).toBe(200);
});

test('after five wrong passwords, the user has to pass the slider verification to sign in', async () => {
  const {requestToken} = startService();
  const username = 'owner@vantrelo.test';
  const right = {
    grant_type: 'password',
    username,
    password: hashPassword(demonstrationPassword),
    identity_type: '2',
  };
  // Only the password differs from the right form, so nothing else can cause the refusals.
  const wrong = {...right, password: hashPassword('guess')};
  for (let attempt = 0; attempt < 5; attempt++) {
    expect(await requestToken(wrong)).toEqual({
      status: 412,
      data: {code: 'AUTH_INVALID_USERNAME_OR_PASSWORD'},
    });
  }
  // From now on even the right password is refused, with another code than before, until the
  // slider verification is passed.
  expect(await requestToken(right)).toEqual({status: 412, data: {code: 'AUTH_SLIDE_ERROR'}});
  expect((await requestToken({...right, token: 'passed-1'})).status).toBe(200);
  // The sign-in before this one has cleared the count of wrong passwords, so the slider token is
  // no longer needed.
  expect((await requestToken(right)).status).toBe(200);
});

test('a user can register with a verification code and create an organisation, but not sign in at the other data centre', async () => {
  const {callService, requestToken, sendCode, getLastCode} = startService();
  const username = 'new@vantrelo.test';
  const password = hashPassword('Window-77');
  await sendCode(username, 'reg');
  // The verification code travels in the password field, and password_type tells the service to
  // read it as a code.
  const byCode = {grant_type: 'password', password_type: 'captcha', username, identity_type: '2'};
  // A wrong code does not use up the right one, which signs in on the next line.
  expect((await requestToken({...byCode, password: '000000'})).data).toEqual({code: 'AUTH_INVALID_CAPTCHA'});
  const token = (await requestToken({...byCode, password: await getLastCode()})).data.access_token;

  // Signing in with the code already creates an account, with an empty name and no organisations.
  // Registering then completes it.
  const incompleteAccount = await callService('/user-s/acc/org/login-user', {token});
  expect(incompleteAccount.data.userInfo).toMatchObject({name: '', email: username});
  expect((await callService('/user-s/acc/org/my', {token})).data).toEqual([]);

  const register = (userInfo: object) =>
    callService('/user-s/acc/register', {token, body: {credential: password, userInfo}});
  // The address must be the one that the code was sent to, or a user could claim somebody else's.
  expect((await register({name: 'Thief', email: 'other@vantrelo.test'})).status).toBe(400);
  // A refused registration changes nothing, so the same call without the username succeeds
  // afterwards.
  expect((await register({name: 'Nora', email: username, username: 'Owner'})).data).toEqual({
    code: 'USERNAME_ALREADY_REGISTED',
  });
  expect((await register({name: 'Nora', email: username})).status).toBe(200);
  // Users accept the privacy policy before they register.
  expect((await callService('/user-s/acc/user/privacy-policy-read-status', {token})).data).toBe(true);

  const createOrganisation = (name: string) =>
    callService('/user-s/acc/org/register', {
      token,
      body: {nameList: [{language: 'en', name}], org: {areaId: 81}},
    });
  expect((await createOrganisation('Feld Solar')).data).toEqual({code: 'ORG_NAME_DUPLICATE'});
  expect((await createOrganisation('Nora Roofs')).status).toBe(200);
  // Exactly one organisation: the attempt with the duplicate name has left nothing behind.
  expect((await callService('/user-s/acc/org/my', {token})).data).toHaveLength(1);

  const byPassword = {grant_type: 'password', username, password, identity_type: '2'};
  expect((await requestToken(byPassword)).status).toBe(200);
  // The same form goes to another data centre, which answers with a code of its own instead of
  // complaining about the password.
  expect((await requestToken(byPassword, 'FOREIGN_1')).data).toEqual({code: 'AUTH_USER_ALREADY_MIGRATED'});
});

test('a recovery code can be used to sign in and then to set a new password, but not for another account', async () => {
  const {callService, requestToken, signIn, sendCode, getLastCode} = startService();
  const username = 'owner@vantrelo.test';
  await sendCode(username, 'reset_pwd');
  // The code is kept because it is needed twice: for signing in, and again for setting the
  // password. Signing in must not use it up.
  const captcha = await getLastCode();
  const form = {
    grant_type: 'password',
    password_type: 'captcha',
    username,
    password: captcha,
    identity_type: '2',
  };
  const token = (await requestToken(form)).data.access_token;

  // The address names the account and the code, while the token tells who asks. Both have to
  // belong to the same account.
  const reset = (password: string, by: string) =>
    callService(
      `/user-s/acc/my/password/${hashPassword(password)}?identifier=${username}&identityType=2&captcha=${captcha}`,
      {
        token: by,
        body: {},
      },
    );
  // The code is right, but the token belongs to another account, so the owner's password must stay
  // as it is.
  expect((await reset('Mine-2025', await signIn('installer'))).status).toBe(400);
  // The password in use counts as part of the history. This refusal leaves the code valid for the
  // next attempt.
  expect((await reset(demonstrationPassword, token)).data).toEqual({code: 'PASSWORD_MATCH_IN_HISTORY'});
  expect((await reset('Fresh-2025', token)).status).toBe(200);
  // The helper takes no password and keeps using the one from before the reset, so it no longer
  // gets a token.
  expect(await signIn('owner')).toBeUndefined();
  expect((await sendCode('nobody@vantrelo.test', 'reset_pwd')).data).toEqual({code: 'ACCOUNT_NOT_EXIST'});
});

test('an address gets three verification codes without the slider verification, and each code expires after ten minutes', async () => {
  const {requestToken, sendCode, getLastCode} = startService();
  const address = '447700900555';
  for (let sent = 0; sent < 3; sent++) expect((await sendCode(address, 'reg')).status).toBe(200);
  // The fourth request within the period is refused with 429. A slider token lifts the limit for
  // the request that carries it.
  expect((await sendCode(address, 'reg')).status).toBe(429);
  expect((await sendCode(address, 'reg', {token: 'passed-1'})).status).toBe(200);

  const password = await getLastCode();
  const now = Date.now();
  // Eleven minutes are 660,000 ms, just past the ten for which a code is valid.
  jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  const form = {
    grant_type: 'password',
    password_type: 'captcha',
    username: address,
    password,
    identity_type: '1',
  };
  expect((await requestToken(form)).data).toEqual({code: 'CAPTCHA_EXPIRE'});
  // The limit on codes has passed with time too, so no slider token is needed any more.
  expect((await sendCode(address, 'reg')).status).toBe(200);
});

test('only members with the permission can edit the organisation, and saving it replaces all of its fields', async () => {
  const {callService, signIn} = startService();
  const admin = await signIn('installer', 501);
  const reader = await signIn('hugo', 501);
  const {data: stored} = await callService('/user-s/acc/org', {token: reader});
  // The area is left out of what is saved, to show that a missing field is removed and not kept
  // from the stored record.
  const {areaId: _lost, ...org} = stored.org;
  // The adminId is sent on purpose: saving must ignore it, so the expected answer below does not
  // contain the new value.
  const body = {nameList: [{language: 'en', name: 'Feld & Sons'}], org: {...org, category: 5, adminId: 1015}};
  expect((await callService('/user-s/acc/org/my', {token: reader, body})).data).toEqual({
    code: 'AU_NO_OPERATION_PERMISSION',
  });
  expect((await callService('/user-s/acc/org/my', {token: admin, body})).status).toBe(200);
  // The name in the organisation's own record follows the name list, although the body sends the
  // old one there.
  expect((await callService('/user-s/acc/org', {token: reader})).data).toEqual({
    ...stored,
    nameList: [{language: 'en', name: 'Feld & Sons'}],
    org: {...org, name: 'Feld & Sons', category: 5},
  });
  // The supervisor role includes creating tags, because supervisors assign tags to plants.
  const tag = {token: await signIn('group', 503), body: {name: 'At the lake'}};
  expect((await callService('/tag-s/tag', tag)).status).toBe(200);
});

test('a member with a limited role sees only plants that they have created or that are assigned to them', async () => {
  const {callService, signIn} = startService();
  const admin = await signIn('installer', 501);
  const token = await signIn('diego', 501);
  const getPlantNames = async () => {
    const {data} = await callService('/maintain-s/operating/station/v2/search', {token, body: {}});
    return data.data.map(({station}: {station: {name: string}}) => station.name);
  };
  expect(await getPlantNames()).toEqual(['Elbaue solar field', 'Harbour hall 7']);
  // A plant outside the member's view is answered as if it did not exist, which gives away nothing
  // about it.
  expect((await callService('/maintain-s/station/9012', {token})).data).toEqual({code: 'NO_STATION_EXISTS'});

  // Three changes follow, one for each way in or out of the view: 9012 is assigned to the member,
  // 9013 is taken away, and the member creates a plant.
  await callService('/maintain-s/station/assignment/member', {
    token: admin,
    body: {stationIds: [9012], watcherIds: [1013]},
  });
  await callService('/maintain-s/station/9013/assignment/member/1013', {token: admin, method: 'DELETE'});
  await callService('/maintain-s/station', {token, body: {station: {name: 'Made by Diego'}}});
  // Harbour hall 7 has gone and Lindenweg 4 has come. The new plant is visible without any
  // assignment, because the member created it.
  expect(await getPlantNames()).toEqual(['Elbaue solar field', 'Lindenweg 4', 'Made by Diego']);
});

test('a partner organisation cannot remove members of the owner from a shared plant', async () => {
  const {callService, signIn} = startService();
  const members = '/maintain-s/station/9013/assignment/member';
  const partner = {token: await signIn('freya', 504), method: 'DELETE'};
  // From the partner's side, the owner's member is not found in the partner's own organisation, so
  // nothing is deleted.
  expect((await callService(`${members}/1013`, partner)).data).toEqual({
    code: 'USER_NOT_EXIST_IN_ORGANIZATION',
  });
  // The owner still finds one member assigned, so the refused call had no effect.
  expect((await callService(members, {token: await signIn('installer', 501)})).data.total).toBe(1);
});

test('only members with the permission can change the role of a user or organisation with whom plants are shared', async () => {
  const {callService, signIn} = startService();
  const change = async (name: string, path: string) =>
    (await callService(`/user-s/acc/entity-rel/${path}?roleId=9`, {token: await signIn(name, 501), body: {}}))
      .data;
  // For each relation, the refused member comes first and the permitted one second. A change that
  // succeeds answers with the id of the relation.
  for (const [path, id] of [['target-personal', 702] as const, ['target-org', 703] as const]) {
    expect(await change('clara', `${path}/${id}`)).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});
    expect(await change('installer', `${path}/${id}`)).toBe(id);
  }
});

test('users and organisations see a shared plant until their access ends', async () => {
  const {callService, signIn} = startService();
  const installer = await signIn('installer', 501);
  // Clara signs in for herself here and not for an organisation, so only what is shared with her
  // personally can open the plant.
  const guest = await signIn('clara');
  // The keyword in capitals still finds her, as upper and lower case make no difference.
  const {data: users} = await callService('/user-s/acc/users?keyword=CLARA&keywordType=0', {
    token: installer,
  });
  expect(users).toMatchObject({total: 1, data: [{userInfo: {id: 1012}}]});

  const {data: relationId} = await callService('/user-s/acc/entity-rel/target-personal', {
    token: installer,
    body: {roleId: 9, targetEntityId: 1012},
  });
  const plant = '/maintain-s/station/9011';
  // The relation alone opens no plant. It takes the grant below, which ties the relation to plant
  // 9011.
  expect((await callService(`${plant}/detail`, {token: guest})).data).toEqual({code: 'NO_STATION_EXISTS'});
  const grant = {stationIdList: [9011], entityRelIdList: [relationId]};
  // The guest tries to give herself access with the very body that works for the installer
  // afterwards.
  expect((await callService('/maintain-s/station/addRelated/user', {token: guest, body: grant})).status).toBe(
    400,
  );
  await callService('/maintain-s/station/addRelated/user', {token: installer, body: grant});
  expect((await callService(`${plant}/detail`, {token: guest})).data.station).toMatchObject({id: 9011});
  const {data: related} = await callService(`${plant}/queryRelated/users`, {token: installer});
  expect(related.data.at(-1)).toMatchObject({entityRel: {id: relationId, roleId: 9}});

  // Renaming stands for any change to the plant. It succeeds under role 9 and is refused under
  // role 3.
  const rename = (token: string) => callService(plant, {token, body: {station: {name: 'Isar farm'}}});
  expect((await rename(guest)).status).toBe(200);
  await callService(`/user-s/acc/entity-rel/target-personal/${relationId}?roleId=3`, {
    token: installer,
    body: {},
  });
  // The new role applies at once, to the token that the guest already has.
  expect((await rename(guest)).data).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});
  expect((await rename(await signIn('hugo', 501))).data).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});

  await callService(`${plant}/deleteRelated/user/${relationId}`, {token: installer, method: 'DELETE'});
  expect((await callService(`${plant}/detail`, {token: guest})).status).toBe(400);

  // Members of the owner need a permission to revoke access. The other organisation needs none to give it up.
  const endAccess = async (name: string, organisation: number) =>
    callService(`${plant}/deleteRelated/business/703`, {
      token: await signIn(name, organisation),
      method: 'DELETE',
    });
  // This refusal comes first, while the other organisation still has access that could be ended.
  expect((await endAccess('hugo', 501)).data).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});
  expect((await endAccess('group', 504)).status).toBe(200);
  expect((await callService(`${plant}/detail`, {token: await signIn('group', 504)})).status).toBe(400);
});

test('an account can be cancelled only if it owns no plants', async () => {
  const {callService, signIn, sendCode, getLastCode} = startService();
  const cancel = async (id: number, name: string) => {
    const token = await signIn(name);
    const identifier = `${name}@vantrelo.test`;
    await sendCode(identifier, 'confirm_code');
    const body = {captcha: await getLastCode(), identifier, identityType: 2, userId: id};
    const answer = await callService(`/user-s/cancel/${id}`, {token, body});
    // The token was issued before the cancellation. Once the account is gone it opens no view, so
    // asking for one's own details shows whether the account still exists.
    return {...answer, stillThere: (await callService('/user-s/acc/my/info', {token})).status === 200};
  };
  // A refusal must leave both the account and its session intact.
  expect(await cancel(1001, 'owner')).toMatchObject({
    data: {code: 'CANCEL_ACCOUNT_NOT_ALLOWED'},
    stillThere: true,
  });
  expect(await cancel(1021, 'ines')).toMatchObject({data: {cancelSuccess: true}, stillThere: false});
});

test.each([
  [
    'the regions at a position, the smallest first',
    '/region-s/area/searchAreaDetailsByLatlon?latitude=30.27&longitude=120.12&lan=zh',
    ['西湖区', '杭州市', '浙江省', '中国'],
  ],
  [
    'countries that match a German keyword',
    '/region-s/area/searchAreaCountryList?lan=de&keyword=rreich',
    ['Österreich'],
  ],
  [
    'the regions at a position in German',
    '/region-s/area/searchAreaDetailsByLatlon?latitude=48.1&longitude=11.6&lan=de',
    ['München', 'Bayern', 'Deutschland'],
  ],
  ['the regions inside a province', '/region-s/area/searchAreaListByPid/4401', ['Hangzhou', 'Ningbo']],
])('the service returns %s', async (_, path, names) => {
  // No token is sent: regions can be looked up before anyone signs in.
  const {data} = await startService().callService(path);
  expect(data.map(({name}: {name: string}) => name)).toEqual(names);
});

// The nearest big city can lie in another country, so the region has to follow from borders. Near
// a coast a position may still get a region, but not on the open sea.
test.each([
  ['Salzburg, nearer to Munich than to Vienna', 47.8, 13.04, ['Austria']],
  ['Brno, nearer to Vienna than to Prague', 49.2, 16.6, ['Czechia']],
  ['Konstanz, almost surrounded by Switzerland', 47.68, 9.15, ['Freiburg', 'Baden-Württemberg', 'Germany']],
  ['the harbour of Hamburg', 53.54, 9.98, ['Hamburg', 'Hamburg', 'Germany']],
  ['an island near the coast', 54.18, 7.89, ['Oldenburg', 'Lower Saxony', 'Germany']],
  ['a country that the demonstration data lack', 47.14, 9.52, []],
  ['the open sea', 40, -30, []],
])('returns the right region, or none, for %s', async (_, latitude, longitude, names) => {
  const {callService} = startService();
  const path = `/region-s/area/searchAreaDetailsByLatlon?latitude=${latitude}&longitude=${longitude}`;
  expect((await callService(path)).data.map(({name}: {name: string}) => name)).toEqual(names);
  const address = await callService(`/google/maps/api/geocode/json?latlng=${latitude},${longitude}`);
  // The address is made of the same names, each used once: Hamburg, Hamburg, Germany becomes
  // "Hamburg, Germany". Where no region is found, the list is empty and holds no blank address.
  expect(address.data.results).toEqual(
    names.length ? [{formatted_address: [...new Set(names)].join(', ')}] : [],
  );
});

// English addresses run from the smallest region to the largest with commas, Chinese ones from the
// largest down without separators. The Chinese query also returns the wider regions, after the
// closest match.
test.each([
  ['Lindenweg 12, 34117 Kassel', 'en', ['Kassel, Hesse, Germany']],
  ['berlin', 'en', ['Berlin, Germany']],
  ['浙江省杭州市西湖区', 'zh', ['中国浙江省杭州市西湖区', '中国浙江省杭州市', '中国浙江省']],
  ['nowhere', 'en', []],
])('the map search for "%s" returns the matching regions', async (query, language, addresses) => {
  // Encodes spaces, commas and Chinese characters, which could not stand in the address as they
  // are.
  const search = new URLSearchParams({query, language});
  const {data} = await startService().callService(`/google/maps/api/place/textsearch/json?${search}`);
  const found = data.results.map((place: {formatted_address: string}) => place.formatted_address);
  expect(found).toEqual(addresses);
});

test('each of the eight days of the weather forecast begins at local midnight, even if the clocks change', async () => {
  // In Germany it is 23:00 on 26 March, three days before summer time begins on the 29th.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-03-26T22:00:00Z'));
  const {callService, signIn} = startService();
  const {data} = await callService('/region-s/weather/searchForecast?regionNationId=81', {
    token: await signIn('owner'),
  });
  const midnights = data.weatherList.map(({datetime}: {datetime: number}) =>
    new Date(datetime * 1000).toISOString(),
  );
  expect(midnights).toHaveLength(8);
  // Midnight moves from 23:00 to 22:00 UTC, so the seven steps take 167 hours. Adding 24 hours
  // each time would end at 01:00 local time.
  expect([midnights[0], midnights[7]]).toEqual(['2026-03-25T23:00:00.000Z', '2026-04-01T22:00:00.000Z']);
});

test('tests can force and delay responses, and read the recorded requests with masked secrets', async () => {
  const {callService, signIn} = startService();
  const token = await signIn('owner');
  // The star covers the rest of the path, so this rule also matches the settings asked for below.
  await callService('/_control/answer', {
    body: {method: 'get', path: '/user-s/acc/my/*', status: 500, body: {code: 'DB_EXCEPTION'}},
  });
  // This rule names no status or body, so the real answer comes, only later.
  await callService('/_control/answer', {body: {path: '/user-s/acc/my/config', delay: 30}});
  // The rule set first answers this request and is then used up. The next request meets the delay
  // instead.
  expect(await callService('/user-s/acc/my/config', {token})).toEqual({
    status: 500,
    data: {code: 'DB_EXCEPTION'},
  });
  const asked = performance.now();
  expect((await callService('/user-s/acc/my/config', {token})).data).toMatchObject({tempUnit: 1});
  // The limit is a little below the 30 ms asked for, because timers are not exact.
  expect(performance.now() - asked).toBeGreaterThan(25);

  await callService(`/user-s/acc/my/password/${hashPassword('a')}?identityType=2&captcha=123456`, {
    token,
    body: {},
  });
  const {data: requests} = await callService('/_control/requests');
  // The password in the path and the code in the query are both masked. The last entry is the call
  // before, so requests to the control paths are not recorded themselves.
  expect(requests.at(-1)).toEqual({
    dataCentre: 'CHINA',
    method: 'POST',
    path: '/user-s/acc/my/password/***',
    query: {identityType: '2', captcha: '***'},
    authorised: true,
    status: 400,
  });
  // The reset also drops the sessions, so a token from before it is no longer accepted.
  await callService('/_control/reset', {body: {}});
  expect((await callService('/user-s/acc/my/config', {token})).status).toBe(401);
});
