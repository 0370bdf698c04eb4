/** A small picture of a card of the overview: what it will look like once it has been added. */
import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import type {HomeKeyEntry} from '@/ui/dialogs/homeKey';

const THEME = ThemePalette.themeColor;
const LIGHT_THEME = ThemePalette.themeColor40;
const SUN = ColorPalette.fFFB932;
const LINE = ColorPalette.divideLine;
const GREY = ColorPalette.textDescribeColor;

type Drawn = {x: number; y: number; width: number; height: number; fill: string};

/** Lines of text, tiles and bars are all rounded boxes. */
const boxes = (drawn: readonly Drawn[]) =>
  drawn.map(box => <Rect key={`${box.x} ${box.y}`} rx={Math.min(2, box.height / 2)} {...box} />);

/** Four counts of plants, each with the colour of its status. */
const briefing = boxes(
  [THEME, LIGHT_THEME, SUN, GREY].flatMap((fill, tile) => {
    const x = 12 + (tile % 2) * 69;
    const y = 14 + Math.floor(tile / 2) * 40;
    return [
      {x, y, width: 63, height: 34, fill: ColorPalette.backgroundColor},
      {x: x + 8, y: y + 8, width: 18, height: 8, fill},
      {x: x + 8, y: y + 21, width: 40, height: 4, fill: LINE},
    ];
  }),
);

/** The power now as a dial, with its figures below. */
const overview = (
  <>
    <Path d="M48 58 A30 30 0 0 1 108 58" stroke={LINE} strokeWidth={9} strokeLinecap="round" fill="none" />
    <Path d="M48 58 A30 30 0 0 1 93 32" stroke={THEME} strokeWidth={9} strokeLinecap="round" fill="none" />
    <Circle cx={78} cy={52} r={7} fill={SUN} />
    {boxes(
      [12, 59, 106].flatMap(x => [
        {x, y: 74, width: 22, height: 6, fill: LIGHT_THEME},
        {x, y: 85, width: 38, height: 4, fill: LINE},
      ]),
    )}
  </>
);

/** One bar for each day. */
const history = boxes([
  {x: 12, y: 12, width: 44, height: 5, fill: GREY},
  {x: 12, y: 88, width: 132, height: 2, fill: LINE},
  ...[22, 34, 46, 30, 54, 60, 42, 50].map((height, day) => ({
    x: 15 + day * 16.5,
    y: 86 - height,
    width: 10,
    height,
    fill: day === 5 ? SUN : day % 2 ? THEME : LIGHT_THEME,
  })),
]);

const pictures: Record<HomeKeyEntry['key'], React.ReactNode> = {
  PLANT_STATUS_BRIEFING: briefing,
  OVERRALL_POWER_OVERVIEW: overview,
  OVERRALL_POWER_HISTORY: history,
};

export const HomeCardPreview = ({type}: {type: HomeKeyEntry['key']}) => (
  <Svg width="100%" height={scaleSize(102)} viewBox="0 0 156 102">
    {pictures[type]}
  </Svg>
);
