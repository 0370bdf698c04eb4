import {Controls} from './controls';
import {createWorld, type DataCentre, type World} from './world/world';

type Options = {
  /** Number of plants of Feld Solar, the large installer of the demonstration. */
  plants?: number;
  /** Returns the current time in milliseconds. Default: `Date.now`. */
  now?: () => number;
};

/** The data of both data centres, and the controls with which tests force responses and read requests. */
export class Installation {
  worlds!: Record<DataCentre, World>;
  controls!: Controls;

  constructor(private readonly options: Options = {}) {
    this.reset();
  }

  /** Restores the demonstration data, and deletes all sessions, forced responses and recorded requests. */
  reset() {
    const {plants = 52, now = () => Date.now()} = this.options;
    this.worlds = {
      CHINA: createWorld('CHINA', plants, now),
      FOREIGN_1: createWorld('FOREIGN_1', plants, now),
    };
    this.controls = new Controls();
  }

  otherWorld(world: World): World {
    return this.worlds[world.dataCentre === 'CHINA' ? 'FOREIGN_1' : 'CHINA'];
  }
}
