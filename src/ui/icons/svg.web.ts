/** The same in a browser, which draws them by itself. */
export const Svg = 'svg';
export const Path = 'path';
