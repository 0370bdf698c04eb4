/** Weather icons as SVG paths. All icons of a chart are drawn together, with one path for each colour. */
import {ColorPalette} from '@/theme/palette';

type Shape = {color: string; x: number; y: number; path: string};

/** The width and height of an icon in the coordinates of its shapes. */
export const ICON_SIZE = 15;

const SUN = ColorPalette.fFFB932;
const CLOUD = ColorPalette.fC1C5CF;
const RAIN = ColorPalette.chartTemperature;

const circle = (x: number, y: number, radius: number, color: string): Shape => ({
  color,
  x: x - radius,
  y,
  path: `a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`,
});
const cloud = (y: number): Shape => ({
  color: CLOUD,
  x: 3.5,
  y,
  path: 'a2.3 2.3 0 1 1 .6-4.5a3.5 3.5 0 0 1 6.5-.1a2.5 2.5 0 1 1 1.4 4.6z',
});
const drop = (x: number, length: number): Shape => ({
  color: RAIN,
  x,
  y: 10.5,
  path: `h1.3l-1 ${length}h-1.3z`,
});
const bar = (x: number, y: number, width: number): Shape => ({
  color: CLOUD,
  x,
  y,
  path: `h${width}v1.5h${-width}z`,
});

const weatherIcons: Partial<Record<string, Shape[]>> = {
  Sunny: [circle(7.5, 7.5, 4.5, SUN)],
  Cloudy: [circle(10, 5.5, 3.2, SUN), cloud(12)],
  Foggy: [bar(3, 4, 9), bar(1, 7, 11), bar(4, 10, 9)],
  Snowy: [cloud(9), ...[4, 7.5, 11].map(x => circle(x, 12.3, 1, RAIN))],
  Thunder: [cloud(9), {color: SUN, x: 7, y: 8.5, path: 'h2.6l-1.2 2.2h1.8l-4 4.3l1-3.3h-1.7z'}],
  Drizzling: [cloud(9), drop(5.5, 2.5), drop(9.5, 2.5)],
  'Heavy rain': [cloud(9), drop(3.5, 4), drop(6.5, 4), drop(9.5, 4), drop(12, 4)],
};
const unknownWeatherIcon = [bar(5, 7, 5)];

/** The colours of the icons, from the bottom layer to the top. */
const LAYERS = [SUN, CLOUD, RAIN];

/** Builds a path for each colour from the shapes of all icons in a row. `x` is the centre of an icon. */
export function buildWeatherIconPaths(row: {x: number; icon: string}[], top: number, size: number) {
  const scale = size / ICON_SIZE;
  return LAYERS.map(color => ({
    color,
    d: row
      .flatMap(({x, icon}) =>
        (weatherIcons[icon] ?? unknownWeatherIcon)
          .filter(shape => shape.color === color)
          .map(shape => `M${x / scale - ICON_SIZE / 2 + shape.x} ${top / scale + shape.y}${shape.path}`),
      )
      .join(''),
  })).filter(({d}) => d);
}
