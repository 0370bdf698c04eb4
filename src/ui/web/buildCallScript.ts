import type {WebFrameHandle} from './webFrameProps';

/**
 * Returns a script that calls a function of the page. It does nothing if the function is missing, such as on an error
 * page.
 */
export const buildCallScript = (...[name, ...values]: Parameters<WebFrameHandle['call']>): string =>
  `typeof ${name} === 'function' && ${name}(${values.map(value => JSON.stringify(value)).join(', ')})`;
