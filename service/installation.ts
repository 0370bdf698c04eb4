/** The two data centres together, and what tests have asked of them. */
import {Controls} from './controls';
import {createWorld, type DataCentre, type World} from './world/world';

type Options = {
  /** The number that the large installer has to look after. */
  plants?: number;
  /** The clock by which all of it goes, in milliseconds. */
  now?: () => number;
};

export class Installation {
  worlds!: Record<DataCentre, World>;
  controls!: Controls;

  constructor(private readonly options: Options = {}) {
    this.reset();
  }

  /** Back to the demonstration data: new accounts, tokens and forced answers are gone. */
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
