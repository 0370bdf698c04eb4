import {isWebAddress} from './links';

test.each([
  ['https://vantrelo.test/help?lan=en#top', true],
  ['http://127.0.0.1:4010/doc', true],
  ['javascript:fetch("/")//http://a.b', false],
  ['file:///etc/hosts#http://a.b', false],
  ['see https://vantrelo.test', false],
  ['https://nowhere', false],
  [undefined, false],
])('a page is loaded from %s: %s', (url, expected) => expect(isWebAddress(url)).toBe(expected));
