/*
 * Runs the generated slider page without a web view: its inline scripts are executed against a
 * fake window and a fake AWSC, and whatever they post goes through parseSliderMessage, so page and
 * parser are tested together. Each test then plays the part of the service by reading the kept
 * slider options or calling the callbacks in them.
 */
import {createSliderPage, parseSliderMessage} from './sliderPage';

type Slider = Record<'success' | 'fail' | 'error', (result: unknown) => void> & Record<string, unknown>;

/** Runs the scripts of the page like a browser, with a slider that only keeps its options. */
function openPage(verification: Parameters<typeof createSliderPage>[0]) {
  const html = createSliderPage(verification);
  // The pattern matches script tags without attributes, so the external script in the head is not
  // run. A match ends at the first closing tag, as in a browser, so an unescaped one inside a
  // value would cut the script short.
  const scripts = [...html.matchAll(/<script>([^]*?)<\/script>/g)].map(([, text]) => text).join('\n');
  const messages: unknown[] = [];
  const slider: {options?: Slider} = {};
  const AWSC = {
    use: (name: string, ready: (state: string, module: object) => void) =>
      name === 'nc' && ready('loaded', {init: (options: Slider) => (slider.options = options)}),
  };
  const window = {
    ReactNativeWebView: {postMessage: (text: string) => messages.push(parseSliderMessage(text))},
  };
  // The parameter names shadow the browser globals, so typeof AWSC sees the fake and the page
  // calls use instead of reporting the slider as unavailable.
  new Function('window', 'AWSC', scripts)(window, AWSC);
  return {address: /<script src="(.*?)"/.exec(html)?.[1], slider: slider.options!, messages};
}

const verification = {appKey: 'key', scene: 'nc_login_h5', language: 'de_DE'};

test.each([
  ['in China', false, 'http://127.0.0.1:4010/slider/nc.js'],
  ['abroad', true, 'http://127.0.0.1:4011/slider/nc.js'],
])('for users %s (`foreign`: %s), the slider page loads its script from %s', (_, foreign, address) => {
  const page = openPage({...verification, foreign});
  expect(page.address).toBe(address);
  expect(page.slider).toMatchObject({appkey: 'key', scene: 'nc_login_h5', language: 'de_DE', foreign});
});

test('the slider page sends a message for a failed attempt, an error of the slider and a passed verification', () => {
  const {slider, messages} = openPage(verification);
  slider.fail('F1');
  slider.error('E1');
  slider.success({token: 't', sessionId: 's', sig: 'g'});
  expect(messages).toEqual([
    {status: false, failCode: 'F1'},
    {status: false, errorCode: 'E1'},
    {
      status: true,
      awscToken: 't',
      awscSessionId: 's',
      awscSign: 'g',
      awscScene: 'nc_login_h5',
      awscAppKey: 'key',
    },
  ]);
});

test('an app key that contains "</script>" does not end the script of the slider page', () => {
  const appKey = '</script><script>alert(1)</script>';
  expect(openPage({...verification, appKey}).slider.appkey).toBe(appKey);
});
