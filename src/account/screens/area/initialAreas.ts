/** The areas that users can select. They determine the data centre. The continents are only sent to the service. */
import type {MessageKey} from '@/catalogue';
import {DataCenter} from '@/foundation/config/dataCenters';

export type Continent = {readonly id: string; readonly key: string; readonly name: MessageKey};
export type Area = Continent & {readonly children: readonly Continent[]};

export const initialAreas: readonly Area[] = [
  {id: '0', key: DataCenter.CHINA.key, name: 'area_main_1', children: []},
  {
    id: '1',
    key: DataCenter.OVERSEA.key,
    name: 'area_main_2',
    children: [
      {id: '10', key: 'AS', name: 'area_continent_1'},
      {id: '11', key: 'EU', name: 'area_continent_2'},
      {id: '12', key: 'OA', name: 'area_continent_3'},
      {id: '13', key: 'AF', name: 'area_continent_4'},
      {id: '14', key: 'NA', name: 'area_continent_5'},
      {id: '15', key: 'SA', name: 'area_continent_6'},
      {id: '16', key: 'AN', name: 'area_continent_7'},
    ],
  },
];
