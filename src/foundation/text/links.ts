/** Accepts only `http:` and `https:`. Other schemes, such as `javascript:`, could run code or open an application. */
export const hasWebScheme = (link: string | undefined): link is string =>
  link !== undefined && /^https?:\/\//i.test(link);

/** Returns scheme, host and port, such as `https://example.com:8080`, or an empty text for an invalid address. */
export const originOf = (address = ''): string => (URL.canParse(address) ? new URL(address).origin : '');

/** Adds `https://` to an address that does not begin with `http://` or `https://`. */
export const withSecureScheme = (link: string): string => (hasWebScheme(link) ? link : `https://${link}`);

/** Matches local and private hosts. The demonstration service runs there, without a certificate. */
const privateHostPattern =
  /^http:\/\/([\w-]+(\.local)?|127\.[\d.]+|10\.[\d.]+|192\.168\.[\d.]+|172\.(1[6-9]|2\d|3[01])\.[\d.]+)(?=[:/?#]|$)/i;

/** Replaces `http:` by `https:`, because phones block unencrypted requests. Private hosts keep their address. */
export const loadedSecurely = (address: string): string =>
  privateHostPattern.test(address) ? address : address.replace(/^http:/i, 'https:');

/** Applies `toHttps` to the address of each image in an HTML text. */
export const picturesLoadedSecurely = (html: string): string =>
  html.replace(
    /(\ssrc\s*=\s*["']?)(http:[^"'\s>]+)/gi,
    (_, before, address) => before + loadedSecurely(address),
  );

/** Matches an address anywhere in a text. The host has to contain a dot. */
export const webAddressPattern = /http(s)?:\/\/([\w-]+\.)+[\w-]+(\/[\w- .\/?%&=]*)?/;

/** Checks the scheme as well, because `webAddressPattern` also matches inside `javascript:` and `file:` addresses. */
export const isWebAddress = (url: string | null | undefined): url is string =>
  typeof url === 'string' && hasWebScheme(url) && webAddressPattern.test(url);
