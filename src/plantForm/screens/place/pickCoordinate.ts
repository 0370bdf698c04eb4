import type {MessageKey} from '@/catalogue';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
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
  /** In the order in which the wheel shows them. */
  directions: {name: MessageKey; sign: 1 | -1}[];
  degrees: () => number[];
  maximum: number;
};

export const coordinateAxes = {
  longitude: {
    title: 'plant_list42',
    directions: [
      {name: 'creat_plant35', sign: 1},
      {name: 'creat_plant36', sign: -1},
    ],
    degrees: longitudeDegreeList,
    maximum: 180,
  },
  latitude: {
    title: 'plant_list43',
    directions: [
      {name: 'creat_plant37', sign: -1},
      {name: 'creat_plant38', sign: 1},
    ],
    degrees: latitudeDegreeList,
    maximum: 90,
  },
} as const satisfies Record<string, AxisEntry>;

export type CoordinateAxis = keyof typeof coordinateAxes;

/** The index of the wheel for tenths of a second. It has the same title as the wheel for seconds. */
const TENTHS_WHEEL = 4;

const columnTitles: MessageKey[] = ['creat_plant32', 'creat_plant33', 'creat_plant34', 'creat_plant34'];

/** Opens a dialog with wheels for the direction, degrees, minutes, seconds and tenths of a second of a coordinate. */
export function pickCoordinate(
  axis: CoordinateAxis,
  value: number | undefined,
  onPick: (degrees: number) => void,
) {
  const {title, directions, degrees, maximum}: AxisEntry = coordinateAxes[axis];
  const getName = ({name}: {name: MessageKey}) => i18nt(name);
  const [selectedSign, ...numbers] = splitLongitudeLatitude(value);
  const selectedDirection = directions.filter(({sign}) => sign === selectedSign).map(getName);

  Dialog.showPickerDialog(
    [
      directions.map(getName),
      degrees(),
      minuteSecondList(),
      minuteSecondList(),
      minuteSecondList().slice(0, 10),
    ],
    [...selectedDirection, ...numbers],
    ['', ...columnTitles.map(key => i18nt(key))],
    i18nt(title),
    i18nt('inputsnpage_4'),
    i18nt('all13'),
    ([direction, ...parts]) => {
      const sign = directions.find(entry => getName(entry) === direction)?.sign ?? 1;
      const picked = combineLongitudeLatitude([sign, ...parts]);
      onPick(Math.max(-maximum, Math.min(maximum, picked)));
    },
    undefined,
    {[TENTHS_WHEEL]: getAccessibilityLabel('tenthsOfSecond')},
  );
}
