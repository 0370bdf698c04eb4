/*
 * Tests the functions that turn loosely typed device values and scanned labels into fixed types,
 * and two decisions about data loggers: which one has just been added, and whether its SIM card
 * status is shown. Every case is a plain call with a table row, without a store or a screen.
 */
import {checkGatewayIsCanConfig, parseGatewaySnAndPwdFromScanResult} from '@/domain/devices/dataLoggers';
import {parseDeviceStatus} from '@/domain/devices/deviceStatuses';
import {parseDeviceType} from '@/domain/devices/deviceTypes';
import {findGateway, isSimCardStatusVisible, parseCommModes} from './gatewayInfo';

// Numbers and their text forms are equal here, but names must match exactly: 'collector' falls
// back to OTHER_TYPE, as do unknown numbers and missing values.
test.each([
  [18, 'COLLECTOR'],
  ['18', 'COLLECTOR'],
  ['COLLECTOR', 'COLLECTOR'],
  ['collector', 'OTHER_TYPE'],
  [12, 'OTHER_TYPE'],
  ['', 'OTHER_TYPE'],
  [null, 'OTHER_TYPE'],
])('parses the device type %p as %s', (kind, key) => expect(parseDeviceType(kind).key).toBe(key));

test.each([
  [1, 'NORMAL'],
  ['3', 'OFFLINE'],
  ['ALERTING', 'ALERTING'],
  [0, 'INACTIVATED'],
  ['', 'INACTIVATED'],
  [undefined, 'INACTIVATED'],
])('parses the device status %p as %s', (state, value) => expect(parseDeviceStatus(state).value).toBe(value));

// The text is split at commas: serial number, password, and a rest that is dropped. In the second
// row the serial number loses its spaces, the tab and the Chinese characters, while the space in
// the password stays.
test.each([
  ['2711110001', '2711110001', ''],
  [' 27 1111\t序列号0001,secret word,more', '2711110001', 'secret word'],
  [',secret', '', 'secret'],
  ['https://x.test/?a=1#😀', 'https://x.test/?a=1#😀', ''],
])('splits the scanned label %p into serial number and password', (label, loggerSn, loggerPwd) =>
  expect(parseGatewaySnAndPwdFromScanResult(label)).toEqual({loggerSn, loggerPwd}),
);

// The value is a comma-separated list, so '12' is a single entry and does not contain 2.
test.each([
  ['1,2', true],
  ['12', false],
  ['', false],
  [2, false],
])('a data logger with the connection types %p has Wi-Fi: %p', (modes, isWifi) =>
  expect(checkGatewayIsCanConfig(modes)).toBe(isWifi),
);

// The combination counts as a whole: '2' alone is WiFi, but '2,4' is Other.
test.each([
  ['2', 'WiFi', 1],
  ['1,4', 'GPRS/4G', 2],
  ['2,4', 'Other', 3],
  ['3', 'Other', 3],
  [null, 'Other', 3],
])('shows the connection types %p of a data logger as %s', (modes, commMode, commModeType) =>
  expect(parseCommModes(modes)).toEqual({commMode, commModeType}),
);

describe('the data logger that was added', () => {
  const other = {deviceId: 1, deviceSn: '2711110001'};
  const own = {deviceId: 2, deviceSn: 'AB 12'};

  // The serial number is tried first, then the ID, where the text '2' matches the number 2. The
  // first logger is returned only for an empty query.
  test.each([
    ['found by its serial number, ignoring case and spaces', {sn: 'ab12'}, own],
    ['found by its ID if the serial number is unknown', {sn: 'as typed', deviceId: '2'}, own],
    ['the first one if neither serial number nor ID is given', {}, other],
    // The user could delete the logger that is found, so it must not be a different one.
    ['not found if only an unknown serial number is given', {sn: '2700000000'}, undefined],
    ['not found if serial number and ID are unknown', {sn: '2700000000', deviceId: 9}, undefined],
  ])('is %s', (_, query, expected) => expect(findGateway([other, own], query)).toBe(expected));
});

// Each row after the first changes a single value of it, so each one proves that its condition
// alone is enough to hide the status.
test.each([
  ['shows the SIM card status of an offline logger in China whose card is overdue', 44, true, 3, 2, 3, true],
  ['hides the SIM card status if the organisation is not in China', undefined, true, 3, 2, 3, false],
  ['hides the SIM card status if the plant is not in China', 44, false, 3, 2, 3, false],
  ['hides the SIM card status if the logger is online', 44, true, 1, 2, 3, false],
  ['hides the SIM card status if the logger uses Wi-Fi', 44, true, 3, 1, 3, false],
  ['hides the SIM card status if it is normal', 44, true, 3, 2, 2, false],
  ['hides the SIM card status if it is unknown', 44, true, 3, 2, '7', false],
] as const)('%s', (...situation) => {
  const [, region, isInChina, status, commModeType, simCardStatus, isVisible] = situation;
  expect(isSimCardStatusVisible(region, isInChina, status, commModeType, simCardStatus)).toBe(isVisible);
});
