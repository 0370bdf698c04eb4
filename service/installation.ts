/** The two data centres together, and what tests have asked of them. */
import {Controls} from './controls';
import {createWorld, type DataCentre, type World} from './world/world';

export class Installation {
  worlds!: Record<DataCentre, World>;
  controls!: Controls;

  /** "plants" is the number that the large installer has to look after. */
  constructor(private readonly size: {plants: number} = {plants: 52}) {
    this.reset();
  }

  /** Back to the demonstration data: new accounts, tokens and forced answers are gone. */
  reset() {
    const {plants} = this.size;
    this.worlds = {CHINA: createWorld('CHINA', plants), FOREIGN_1: createWorld('FOREIGN_1', plants)};
    this.controls = new Controls();
  }

  otherWorld(world: World): World {
    return this.worlds[world.dataCentre === 'CHINA' ? 'FOREIGN_1' : 'CHINA'];
  }
}
