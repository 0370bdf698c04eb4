/*
 * Checks how raw values turn into what the app works with: kind and state codes, scanned logger
 * labels, connection lists, the choice of the added logger, and whether the SIM card status is
 * visible. Each table pairs an input with its expected result, including empty, null and wrongly
 * typed input.
 */
import {parseGatewaySnAndPwdFromScanResult, checkGatewayIsCanConfig} from '@/domain/devices/dataLoggers';
import {parseDeviceType} from '@/domain/devices/deviceKinds';
import {parseDeviceStatus} from '@/domain/devices/deviceStates';
import {findGateway, isSimCardStatusVisible, linksOf} from './gatewayInfo';

// The code 18 counts as a number or as digits, but a key must match in case: "collector" falls
// back to OTHER_TYPE, as empty and null do.
test.each([
  [18, 'COLLECTOR'],
  ['18', 'COLLECTOR'],
  ['COLLECTOR', 'COLLECTOR'],
  ['collector', 'OTHER_TYPE'],
  [12, 'OTHER_TYPE'],
  ['', 'OTHER_TYPE'],
  [null, 'OTHER_TYPE'],
])('the kind %p is %s', (kind, key) => expect(parseDeviceType(kind).key).toBe(key));

test.each([
  [1, 'NORMAL'],
  ['3', 'OFFLINE'],
  ['ALERTING', 'ALERTING'],
  [0, 'INACTIVATED'],
  ['', 'INACTIVATED'],
  [undefined, 'INACTIVATED'],
])('the state %p is %s', (state, value) => expect(parseDeviceStatus(state).value).toBe(value));

// The first comma ends the serial number and the second ends the password. Whitespace and the
// Chinese characters drop out of the serial number, while the password keeps its inner space. A
// label without a comma is all serial number.
test.each([
  ['2711110001', '2711110001', ''],
  [' 27 1111\t序列号0001,secret word,more', '2711110001', 'secret word'],
  [',secret', '', 'secret'],
  ['https://x.test/?a=1#😀', 'https://x.test/?a=1#😀', ''],
])('the label %p', (label, loggerSn, loggerPwd) =>
  expect(parseGatewaySnAndPwdFromScanResult(label)).toEqual({loggerSn, loggerPwd}),
);

test.each([
  ['1,2', true],
  ['12', false],
  ['', false],
  [2, false],
])('links %p: Wi-Fi %p', (links, isWifi) => expect(checkGatewayIsCanConfig(links)).toBe(isWifi));

// "2" counts as WiFi only when it stands alone: "2,4" becomes Other, whereas "1,4" is GPRS/4G.
test.each([
  ['2', 'WiFi', 1],
  ['1,4', 'GPRS/4G', 2],
  ['2,4', 'Other', 3],
  ['3', 'Other', 3],
  [null, 'Other', 3],
])('the links %p are shown as %s', (links, commMode, commModeType) =>
  expect(linksOf(links)).toEqual({commMode, commModeType}),
);

describe('the logger that was added', () => {
  const other = {deviceId: 1, deviceSn: '2711110001'};
  const own = {deviceId: 2, deviceSn: 'AB 12'};

  // The serial number "ab12" finds "AB 12", so case and spaces don't matter, and the id "2" finds
  // the number 2. With no wish at all, the first logger is taken, but an unknown serial number
  // must not fall back to it.
  test.each([
    [{sn: 'ab12'}, own],
    [{sn: 'as typed', deviceId: '2'}, own],
    [{}, other],
    // Its card can delete what it shows.
    [{sn: '2700000000'}, undefined],
    [{sn: '2700000000', deviceId: 9}, undefined],
  ])('%p', (wanted, found) => expect(findGateway([other, own], wanted)).toBe(found));
});

// Only the first row is visible. Each further row changes one value of it, so every condition is
// shown to be necessary by itself.
test.each([
  [44, true, 3, 2, 3, true],
  [undefined, true, 3, 2, 3, false],
  [44, false, 3, 2, 3, false],
  [44, true, 1, 2, 3, false],
  [44, true, 3, 1, 3, false],
  [44, true, 3, 2, 2, false],
  [44, true, 3, 2, '7', false],
] as const)('SIM card: organisation %p, plant %p, state %p, link %p, card %p', (...situation) => {
  const [region, isInChina, status, link, card, isVisible] = situation;
  expect(isSimCardStatusVisible(region, isInChina, status, link, card)).toBe(isVisible);
});
