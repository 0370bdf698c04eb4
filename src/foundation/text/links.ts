/**
 * Returns whether a link begins with `http:` or `https:`. Other schemes, such as `javascript:`, could run code or open
 * an application.
 */
export const hasHttpScheme = (link: string | undefined): link is string =>
  link !== undefined && /^https?:\/\//i.test(link);

/** Returns scheme, host and port, such as `https://example.com:8080`, or an empty text for an invalid address. */
export const getOrigin = (address = ''): string => (URL.canParse(address) ? new URL(address).origin : '');

/** Adds `https://` to an address that does not begin with `http://` or `https://`. */
export const addHttpsScheme = (link: string): string => (hasHttpScheme(link) ? link : `https://${link}`);

/** Matches local and private hosts. The demonstration service runs there, without a certificate. */
const privateHostPattern =
  /^http:\/\/([\w-]+(\.local)?|127\.[\d.]+|10\.[\d.]+|192\.168\.[\d.]+|172\.(1[6-9]|2\d|3[01])\.[\d.]+)(?=[:/?#]|$)/i;

/** Replaces `http:` by `https:`, because phones block unencrypted requests. Private hosts keep their address. */
export const toHttps = (address: string): string =>
  privateHostPattern.test(address) ? address : address.replace(/^http:/i, 'https:');

/** Applies `toHttps` to the address of each image in an HTML text. */
export const picturesToHttps = (html: string): string =>
  html.replace(/(\ssrc\s*=\s*["']?)(http:[^"'\s>]+)/gi, (_, before, address) => before + toHttps(address));

/** Matches an address anywhere in a text. The host has to contain a dot. */
export const webAddressPattern = /http(s)?:\/\/([\w-]+\.)+[\w-]+(\/[\w- .\/?%&=]*)?/;

/**
 * Returns whether a text is a web address. Checks the scheme as well, because `webAddressPattern` also matches a part
 * of a `javascript:` or `file:` address.
 */
export const isWebAddress = (url: string | null | undefined): url is string =>
  typeof url === 'string' && hasHttpScheme(url) && webAddressPattern.test(url);
