/** Lets a longitude or a latitude be turned in on wheels: its direction, degrees, minutes, seconds and tenths. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {spoken} from '@/foundation/i18n/spoken';
import {
  combineLongitudeLatitude,
  latitudeDegreeList,
  longitudeDegreeList,
  minuteSecondList,
  splitLongitudeLatitude,
} from '@/foundation/location/coordinates';
import {Dialog} from '@/ui/dialogs/Dialog';

type AxisEntry = {
  title: MessageKey;
  /** In the order of the wheel. */
  directions: {name: MessageKey; sign: 1 | -1}[];
  degrees: () => number[];
  most: number;
};

export const axes = {
  longitude: {
    title: 'plant_list42',
    directions: [
      {name: 'creat_plant35', sign: 1},
      {name: 'creat_plant36', sign: -1},
    ],
    degrees: longitudeDegreeList,
    most: 180,
  },
  latitude: {
    title: 'plant_list43',
    directions: [
      {name: 'creat_plant37', sign: -1},
      {name: 'creat_plant38', sign: 1},
    ],
    degrees: latitudeDegreeList,
    most: 90,
  },
} as const satisfies Record<string, AxisEntry>;

export type Axis = keyof typeof axes;

/** The wheel that has the same title as the one before it. */
const TENTHS = 4;

const columnTitles: MessageKey[] = ['creat_plant32', 'creat_plant33', 'creat_plant34', 'creat_plant34'];

export function pickCoordinate(axis: Axis, value: number | undefined, onPick: (degrees: number) => void) {
  const {title, directions, degrees, most}: AxisEntry = axes[axis];
  const nameOf = ({name}: {name: MessageKey}) => i18nt(name);
  const [chosenSign, ...numbers] = splitLongitudeLatitude(value);
  const chosen = directions.filter(({sign}) => sign === chosenSign).map(nameOf);

  Dialog.showPickerDialog(
    [
      directions.map(nameOf),
      degrees(),
      minuteSecondList(),
      minuteSecondList(),
      minuteSecondList().slice(0, 10),
    ],
    [...chosen, ...numbers],
    ['', ...columnTitles.map(key => i18nt(key))],
    i18nt(title),
    i18nt('inputsnpage_4'),
    i18nt('all13'),
    ([direction, ...parts]) => {
      const sign = directions.find(entry => nameOf(entry) === direction)?.sign ?? 1;
      const picked = combineLongitudeLatitude([sign, ...parts]);
      onPick(Math.max(-most, Math.min(most, picked)));
    },
    undefined,
    {[TENTHS]: spoken('tenthsOfSecond')},
  );
}
