/*
 * Runs sequences of actions through the `plantDetail` reducer, starting from undefined, and checks
 * which updates reach the state as plants are opened one after the other.
 */
import {UPDATE_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {plantDetail} from './plantDetail';

const open = (payload: PlantId) => ({type: 'openPlantDetail', payload});
const update = (plantId: PlantId, payload: object) => ({type: UPDATE_PLANT_DETAIL_DATA, plantId, payload});

test('an update of a plant is ignored unless that plant is open', () => {
  const stateAfter = (...actions: {type: string}[]) => actions.reduce(plantDetail, undefined)!;
  const reset = {type: 'resetPlantDetail', payload: {name: 'Hillside'}};

  // A response for the previous plant arrives before the next plant is open.
  expect(stateAfter(reset, update(6, {follow: true}))).toMatchObject({name: 'Hillside', follow: false});
  // Plant 7 is opened with a number and updated with '7', which matches because ids are compared
  // as text. The update for 6 is dropped.
  const opened = [reset, open(7), update('7', {follow: true}), update(6, {name: 'Barn'})];
  expect(stateAfter(...opened)).toMatchObject({plantId: 7, name: 'Hillside', follow: true});
  // Opening the same plant again keeps its values; opening another one starts from the initial
  // values.
  expect(stateAfter(...opened, open('7'))).toMatchObject({name: 'Hillside', follow: true});
  expect(stateAfter(...opened, open(6))).toMatchObject({plantId: 6, name: null, follow: false});
});
