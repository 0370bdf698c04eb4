import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import type {OverviewCardType} from '@/ui/dialogs/homeKey';

const THEME = ThemePalette.themeColor;
const LIGHT_THEME = ThemePalette.themeColor40;
const SUN = ColorPalette.fFFB932;
const LINE = ColorPalette.divideLine;
const GREY = ColorPalette.textDescribeColor;

type Box = {x: number; y: number; width: number; height: number; fill: string};

/** Draws rounded boxes, which stand for lines of text, tiles and bars. */
const drawBoxes = (boxes: readonly Box[]) =>
  boxes.map(box => <Rect key={`${box.x} ${box.y}`} rx={Math.min(2, box.height / 2)} {...box} />);

/** The drawing for the card that counts the plants by status: four numbers in the colours of the statuses. */
const briefing = drawBoxes(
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

/** The drawing for the card with the current power: a gauge, and three values below it. */
const overview = (
  <>
    <Path d="M48 58 A30 30 0 0 1 108 58" stroke={LINE} strokeWidth={9} strokeLinecap="round" fill="none" />
    <Path d="M48 58 A30 30 0 0 1 93 32" stroke={THEME} strokeWidth={9} strokeLinecap="round" fill="none" />
    <Circle cx={78} cy={52} r={7} fill={SUN} />
    {drawBoxes(
      [12, 59, 106].flatMap(x => [
        {x, y: 74, width: 22, height: 6, fill: LIGHT_THEME},
        {x, y: 85, width: 38, height: 4, fill: LINE},
      ]),
    )}
  </>
);

/** The drawing for the card with the power history: a bar chart with one bar for each day. */
const history = drawBoxes([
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

const pictures: Record<OverviewCardType['key'], React.ReactNode> = {
  PLANT_STATUS_BRIEFING: briefing,
  OVERRALL_POWER_OVERVIEW: overview,
  OVERRALL_POWER_HISTORY: history,
};

/** A simplified drawing of a card of the overview page, shown before the user adds the card. */
export const HomeCardPreview = ({type}: {type: OverviewCardType['key']}) => (
  <Svg width="100%" height={scaleSize(102)} viewBox="0 0 156 102">
    {pictures[type]}
  </Svg>
);
