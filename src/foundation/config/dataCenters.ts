/**
 * The data centres of the service. Each account belongs to one of them. Stored settings and requests contain its `key`.
 */
export const DataCenter = {
  CHINA: {
    key: 'CHINA',
    name: 'area_main_1',
    tip: 'multi_data_center_local_tip',
    image: require('@/resources/assets/icon_china.png') as number,
  },
  OVERSEA: {
    key: 'FOREIGN_1',
    name: 'area_main_2',
    tip: 'multi_data_center_oversea_tip',
    image: require('@/resources/assets/icon_oversea.png') as number,
  },
} as const;

export type DataCenterEntry = (typeof DataCenter)[keyof typeof DataCenter];
