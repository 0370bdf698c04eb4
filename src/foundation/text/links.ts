/** Addresses as people and the service write them. */

/** Only such links lead to the web; other schemes start other applications or hide code. */
export const hasWebScheme = (link: string | undefined): link is string =>
  link !== undefined && /^https?:\/\//i.test(link);

/** Scheme, host and port: they say whose a page is. */
export const originOf = (address = ''): string => (URL.canParse(address) ? new URL(address).origin : '');

/** An address without a scheme gets the secure one. */
export const withSecureScheme = (link: string): string => (hasWebScheme(link) ? link : `https://${link}`);

/** Where a demonstration or test service runs, which has no certificate. */
const nearbyPattern =
  /^http:\/\/([\w-]+(\.local)?|127\.[\d.]+|10\.[\d.]+|192\.168\.[\d.]+|172\.(1[6-9]|2\d|3[01])\.[\d.]+)(?=[:/?#]|$)/i;

/** Phones load nothing by http. What the service still names that way is there by https as well. */
export const loadedSecurely = (address: string): string =>
  nearbyPattern.test(address) ? address : address.replace(/^http:/i, 'https:');

/** The same for all pictures of a page text. */
export const picturesLoadedSecurely = (html: string): string =>
  html.replace(
    /(\ssrc\s*=\s*["']?)(http:[^"'\s>]+)/gi,
    (_, before, address) => before + loadedSecurely(address),
  );

/** Finds an address with a dot in its host anywhere in a text. It says nothing of how the text begins. */
export const webAddressPattern = /http(s)?:\/\/([\w-]+\.)+[\w-]+(\/[\w- .\/?%&=]*)?/;

/** Whether a page may be loaded from it: behind another scheme an address can hide code or a local file. */
export const isWebAddress = (url: string | null | undefined): url is string =>
  typeof url === 'string' && hasWebScheme(url) && webAddressPattern.test(url);
