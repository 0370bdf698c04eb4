import {
  combineLongitudeLatitude,
  getDistance,
  splitLongitudeLatitude,
  stringOfLongitudeLatitude,
  transformLocation2AMap,
} from './coordinates';

test('transformLocation2AMap shifts positions in China, but not elsewhere', () => {
  const beijing = transformLocation2AMap('39.9042', '116.4074');
  expect(beijing.latitude).toBeCloseTo(39.905603, 6);
  expect(beijing.longitude).toBeCloseTo(116.413642, 6);
  expect(transformLocation2AMap(48.8566, 2.3522)).toEqual({latitude: 48.8566, longitude: 2.3522});
});

test('getDistance returns kilometres along the surface of the earth', () => {
  expect(getDistance(116.4074, 39.9042, 121.4737, 31.2304)).toBeCloseTo(1067.31, 2);
  expect(getDistance(12.5, 41.9, 12.5, 41.9)).toBe(0);
  expect(getDistance(0, 0, 180, 0)).toBeCloseTo(20015.09, 2);
});

test.each([
  [39.9042, [1, 39, 54, 15, 1], '39°54\'15.1"'],
  [-33.8688, [-1, 33, 52, 7, 6], '-33°52\'7.6"'],
  [116.4, [1, 116, 24, 0, 0], "116°24'"],
  [10 + 5 / 3600, [1, 10, 0, 5, 0], '10°0\'5"'],
  [0, [1, 0, 0, 0, 0], '0°'],
  [undefined, [], ''],
])('splits the coordinate %p into the parts %p', (value, parts, text) => {
  expect(splitLongitudeLatitude(value)).toEqual(parts);
  expect(stringOfLongitudeLatitude(value)).toBe(text);
});

test('a coordinate stays the same if the user opens its picker and confirms the selected value', () => {
  const changed: number[][] = [];
  for (let degrees = 0; degrees < 180; degrees++)
    for (let minutes = degrees % 7; minutes < 60; minutes += 7)
      for (let seconds = minutes % 11; seconds < 60; seconds += 11)
        for (let tenths = 0; tenths < 10; tenths++) {
          const parts = [-1, degrees, minutes, seconds, tenths];
          const result = splitLongitudeLatitude(combineLongitudeLatitude(parts));
          if (String(result) !== String(parts) && combineLongitudeLatitude(parts) !== 0) changed.push(parts);
        }
  expect(changed).toEqual([]);
});

test.each([[[]], [[1]], [[1, 'x']], [[1, 10, 'x']]])('combines the invalid parts %p to 0 degrees', parts =>
  expect(combineLongitudeLatitude(parts)).toBe(0),
);
