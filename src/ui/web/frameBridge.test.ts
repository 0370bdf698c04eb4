/*
 * Checks the two ends of the message bridge between an iframe and the application: where the
 * script goes in an HTML text, when it listens for scripts to run, and which messages and
 * addresses the application accepts.
 */
import {hasHttpScheme} from '@/foundation/text/links';
import {bridgeScript, insertBridgeScript, parseFrameMessage} from './frameBridge';

// In the expected texts, `|` marks the place of the script. `<header>` only begins like `<head>`,
// so there the script comes first.
test.each([
  [
    '<!DOCTYPE html><html lang="de"><head><title>x</title>',
    '<!DOCTYPE html><html lang="de"><head>|<title>x</title>',
  ],
  ['<!doctype html>\n<p>x</p>', '<!doctype html>|\n<p>x</p>'],
  ['<header>x</header>', '|<header>x</header>'],
])(
  'the bridge script comes after doctype, <html> and <head>, but before everything else, in %s',
  (html, expected) => {
    expect(insertBridgeScript(html, false).replace(`<script>${bridgeScript}</script>`, '|')).toBe(expected);
  },
);

test.each([
  ['about:srcdoc', 1],
  ['https://vantrelo.test/page', 0],
])('a page at %s adds %i listeners for scripts from the embedding page', (href, times) => {
  const page = {parent: {postMessage: jest.fn()}, addEventListener: jest.fn()};
  // The script reads `window` and `location` as free names, so parameters of the same names can
  // replace them.
  new Function('window', 'location', bridgeScript)(page, {href});
  expect(page.addEventListener).toHaveBeenCalledTimes(times);
});

test('the application accepts messages only from its own iframe, and only texts and links', () => {
  // The two objects look the same but are not identical, since the sender is compared by identity.
  const frame = {} as Window;
  const otherFrame = {} as Window;
  expect(parseFrameMessage({source: frame, data: 'close'}, frame)).toEqual({text: 'close'});
  expect(parseFrameMessage({source: frame, data: {link: 'https://a.b', title: 't'}}, frame)).toEqual({
    link: {url: 'https://a.b', title: 't'},
  });
  expect(parseFrameMessage({source: otherFrame, data: 'close'}, frame)).toBeUndefined();
  // Here source and frame are equal, so only the check for a missing frame rejects the message.
  expect(parseFrameMessage({source: null, data: 'close'}, null)).toBeUndefined();
  expect(parseFrameMessage({source: frame, data: null}, frame)).toBeUndefined();
});

test.each([
  ['HTTPS://a.b', true],
  ['http://127.0.0.1:4010/x#y', true],
  ['javascript:alert(1)//http://a.b', false],
  ['file:///etc#http://a.b', false],
  [' https://a.b', false],
  [undefined, false],
])('the address "%s" may be opened in a frame: %s', (url, expected) =>
  expect(hasHttpScheme(url)).toBe(expected),
);
