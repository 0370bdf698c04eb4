/** The screen module takes its measures when it is loaded, so each test loads it anew on another screen. */
function screenOf({
  width,
  height,
  pixelRatio = 2,
  fontScale = 1,
  os = 'ios',
}: {
  width: number;
  height: number;
  pixelRatio?: number;
  fontScale?: number;
  os?: string;
}): typeof import('./screen') {
  jest.resetModules();
  jest.doMock('react-native', () => ({
    Dimensions: {get: () => ({width, height})},
    PixelRatio: {get: () => pixelRatio, getFontScale: () => fontScale},
    Platform: {OS: os},
    StatusBar: {currentHeight: 24},
  }));
  return jest.requireActual('./screen');
}

test.each([
  ['takes the smaller of both ratios', 360, 640, 100, 96],
  ['takes it from the height of a low window', 375, 600, 100, 90],
  ["is a phone's on a tablet", 800, 1280, 100, 115],
  ['rounds to whole points', 337.5, 700, 48, 43],
  ['keeps negative lengths', 375, 667, -4, -4],
])('a length %s', (_, width, height, size, expected) =>
  expect(screenOf({width, height}).scaleSize(size)).toBe(expected),
);

test.each([
  ['lies on the pixel grid', 3, 1, 44 / 3],
  ['lies on a coarser grid', 2, 1, 14.5],
  ['cancels the text size of the system', 3, 1.3, 11],
])('a font size %s', (_, pixelRatio, fontScale, expected) =>
  expect(screenOf({width: 375, height: 667, pixelRatio, fontScale}).setFontSize(14)).toBeCloseTo(
    expected,
    10,
  ),
);

test('only tall Android windows leave the status bar out of their height', () => {
  const realHeight = (os: string, height: number) => screenOf({width: 400, height, os}).getDeviceRealHeight();
  expect(realHeight('android', 800)).toBe(824);
  expect(realHeight('android', 720)).toBe(720);
  expect(realHeight('ios', 800)).toBe(800);
});

test('an Android phone of the same size is no iPhone', () => {
  expect(screenOf({width: 375, height: 812}).isiPhoneX()).toBe(true);
  expect(screenOf({width: 375, height: 812, os: 'android'}).isiPhoneX()).toBe(false);
});
