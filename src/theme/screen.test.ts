/** Loads the module again for a screen with this size, because it measures the screen only once. */
function loadOnScreen({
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
  // The sizes are constants computed on import, so without this reset a second call would return
  // the module measured for the earlier screen.
  jest.resetModules();
  // `doMock` is not hoisted, unlike `mock`, so the factory can use the parameters.
  jest.doMock('react-native', () => ({
    Dimensions: {get: () => ({width, height})},
    PixelRatio: {get: () => pixelRatio, getFontScale: () => fontScale},
    Platform: {OS: os},
    StatusBar: {currentHeight: 24},
  }));
  return jest.requireActual('./screen');
}

// 360 x 640 gives the scales 0.96 and 0.9595, and the smaller makes 96. The tablet gets a column
// 430 wide, so 430 / 375 makes 115.
test.each([
  ['scales by the width or by the height, whichever is smaller', 360, 640, 100, 96],
  ['scales by the height of a low window', 375, 600, 100, 90],
  ['scales as for a large phone on a tablet', 800, 1280, 100, 115],
  ['rounds to whole points', 337.5, 700, 48, 43],
  ['keeps negative lengths negative', 375, 667, -4, -4],
])('scaleSize %s', (_, width, height, size, expected) =>
  expect(loadOnScreen({width, height}).scaleSize(size)).toBe(expected),
);

// With three pixels per point, (14 + 0.5) * 3 = 43.5 rounds to 44 pixels. A text size of 1.3 makes
// that 33.46, thus 33 pixels or 11 points.
test.each([
  ['rounds to thirds of a point on a screen with three pixels per point', 3, 1, 44 / 3],
  ['rounds to half points on a screen with two pixels per point', 2, 1, 14.5],
  ['divides by the text size of the system', 3, 1.3, 11],
])('setFontSize %s', (_, pixelRatio, fontScale, expected) =>
  expect(loadOnScreen({width: 375, height: 667, pixelRatio, fontScale}).setFontSize(14)).toBeCloseTo(
    expected,
    10,
  ),
);

test('getDeviceRealHeight adds the height of the status bar only on tall Android phones', () => {
  const realHeight = (os: string, height: number) =>
    loadOnScreen({width: 400, height, os}).getDeviceRealHeight();
  expect(realHeight('android', 800)).toBe(824);
  // 720 / 400 is exactly 1.8, and only a larger ratio adds the 24 of the status bar.
  expect(realHeight('android', 720)).toBe(720);
  expect(realHeight('ios', 800)).toBe(800);
});

test('isiPhoneX returns false for an Android phone with the size of an iPhone X', () => {
  expect(loadOnScreen({width: 375, height: 812}).isiPhoneX()).toBe(true);
  expect(loadOnScreen({width: 375, height: 812, os: 'android'}).isiPhoneX()).toBe(false);
});
