/** Addresses as people and the service write them. */

/** Only such links lead to the web; other schemes start other applications or hide code. */
export const hasWebScheme = (link: string): boolean => /^https?:\/\//i.test(link);

/** An address without a scheme gets the secure one. */
export const withSecureScheme = (link: string): string => (hasWebScheme(link) ? link : `https://${link}`);

/** Finds an address with a dot in its host anywhere in a text. It says nothing of how the text begins. */
export const webAddressPattern = /http(s)?:\/\/([\w-]+\.)+[\w-]+(\/[\w- .\/?%&=]*)?/;

/** Whether a page may be loaded from it: behind another scheme an address can hide code or a local file. */
export const isWebAddress = (url: string | null | undefined): url is string =>
  typeof url === 'string' && hasWebScheme(url) && webAddressPattern.test(url);
