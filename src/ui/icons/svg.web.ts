/** The SVG elements of the browser, which need no package. */
export const Svg = 'svg';
export const Path = 'path';
