/** The two data centres together, and what tests have asked of them. */
import {Controls} from './controls';
import {createWorld, type DataCentre, type World} from './world/world';

export class Installation {
  worlds!: Record<DataCentre, World>;
  controls!: Controls;

  constructor() {
    this.reset();
  }

  /** Back to the demonstration data: new accounts, tokens and forced answers are gone. */
  reset() {
    this.worlds = {CHINA: createWorld('CHINA'), FOREIGN_1: createWorld('FOREIGN_1')};
    this.controls = new Controls();
  }

  otherWorld(world: World): World {
    return this.worlds[world.dataCentre === 'CHINA' ? 'FOREIGN_1' : 'CHINA'];
  }
}
