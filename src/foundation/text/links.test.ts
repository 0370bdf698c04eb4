/*
 * Checks which texts count as web addresses and which image addresses change to `https:`.
 */
import {isWebAddress, picturesToHttps, toHttps} from './links';

test.each([
  ['https://vantrelo.test/help?lan=en#top', true],
  ['http://127.0.0.1:4010/doc', true],
  ['javascript:fetch("/")//http://a.b', false],
  ['file:///etc/hosts#http://a.b', false],
  ['see https://vantrelo.test', false],
  ['https://nowhere', false],
  [undefined, false],
])('isWebAddress(%j) returns %s', (url, expected) => expect(isWebAddress(url)).toBe(expected));

// `10.example.com` begins like a private address, but letters follow, so it is changed.
test.each([
  ['http://vantrelo.test/1.png', 'https://vantrelo.test/1.png'],
  ['http://10.example.com/1.png', 'https://10.example.com/1.png'],
  ['http://127.0.0.1:4010/1.png', 'http://127.0.0.1:4010/1.png'],
  ['http://localhost:4010/1.png', 'http://localhost:4010/1.png'],
  ['file:///cache/1.png', 'file:///cache/1.png'],
])('the image %s is loaded from %s', (address, expected) => {
  expect(toHttps(address)).toBe(expected);
  expect(picturesToHttps(`<img alt="" src="${address}">`)).toBe(`<img alt="" src="${expected}">`);
});
