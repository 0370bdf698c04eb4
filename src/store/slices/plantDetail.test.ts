import {UPDATE_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {plantDetail} from './plantDetail';

const open = (payload: PlantId) => ({type: 'openPlantDetail', payload});
const write = (plantId: PlantId, payload: object) => ({type: UPDATE_PLANT_DETAIL_DATA, plantId, payload});

test('what is written of a plant counts only while that one is open', () => {
  const stateAfter = (...actions: {type: string}[]) => actions.reduce(plantDetail, undefined)!;
  const known = {type: 'resetPlantDetail', payload: {name: 'Hillside'}};

  // An answer about the plant before comes first.
  expect(stateAfter(known, write(6, {follow: true}))).toMatchObject({name: 'Hillside', follow: false});
  const opened = [known, open(7), write('7', {follow: true}), write(6, {name: 'Barn'})];
  expect(stateAfter(...opened)).toMatchObject({plantId: 7, name: 'Hillside', follow: true});
  expect(stateAfter(...opened, open('7'))).toMatchObject({name: 'Hillside', follow: true});
  expect(stateAfter(...opened, open(6))).toMatchObject({plantId: 6, name: null, follow: false});
});
