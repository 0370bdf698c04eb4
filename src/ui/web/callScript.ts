/** The script that calls a function of a page. A page that could not be loaded does not have it. */
import type {WebFrameHandle} from './webFrameProps';

export const callScript = (...[name, ...values]: Parameters<WebFrameHandle['call']>): string =>
  `typeof ${name} === 'function' && ${name}(${values.map(value => JSON.stringify(value)).join(', ')})`;
