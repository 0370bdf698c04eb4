import {hasWebScheme} from '@/foundation/text/links';
import {frameBridge, readFrameMessage, withBridge} from './frameBridge';

test.each([
  [
    '<!DOCTYPE html><html lang="de"><head><title>x</title>',
    '<!DOCTYPE html><html lang="de"><head>|<title>x</title>',
  ],
  ['<!doctype html>\n<p>x</p>', '<!doctype html>|\n<p>x</p>'],
  ['<header>x</header>', '|<header>x</header>'],
])('the bridge stands before all scripts, and leaves %s valid', (html, expected) => {
  expect(withBridge(html, false).replace(`<script>${frameBridge}</script>`, '|')).toBe(expected);
});

test.each([
  ['about:srcdoc', 1],
  ['https://vantrelo.test/page', 0],
])('a page at %s listens to scripts of the page around it %i times', (href, times) => {
  const page = {parent: {postMessage: jest.fn()}, addEventListener: jest.fn()};
  new Function('window', 'location', frameBridge)(page, {href});
  expect(page.addEventListener).toHaveBeenCalledTimes(times);
});

test('only the own frame is heard', () => {
  const frame = {} as Window;
  const stranger = {} as Window;
  expect(readFrameMessage({source: frame, data: 'close'}, frame)).toEqual({text: 'close'});
  expect(readFrameMessage({source: frame, data: {link: 'https://a.b', title: 't'}}, frame)).toEqual({
    link: {url: 'https://a.b', title: 't'},
  });
  expect(readFrameMessage({source: stranger, data: 'close'}, frame)).toBeUndefined();
  expect(readFrameMessage({source: null, data: 'close'}, null)).toBeUndefined();
  expect(readFrameMessage({source: frame, data: null}, frame)).toBeUndefined();
});

test.each([
  ['HTTPS://a.b', true],
  ['http://127.0.0.1:4010/x#y', true],
  ['javascript:alert(1)//http://a.b', false],
  ['file:///etc#http://a.b', false],
  [' https://a.b', false],
  [undefined, false],
])('the address %s is loaded: %s', (url, expected) => expect(hasWebScheme(url)).toBe(expected));
