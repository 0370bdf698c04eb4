/** Types and categories of organisations. `key` is the value in the service, `title` and `name` are message keys. */
export const BusinessType = {
  BUSINESS: {key: 1, title: 'business_type_1', name: 'business_name_1'},
  PERSONAL: {key: 2, title: 'business_type_2', name: 'business_name_2'},
} as const;

export const BusinessCategory = {
  INSTALLER: {key: 1, title: 'business_category_1'},
  OPERATOR: {key: 2, title: 'business_category_2'},
  DISTRIBUTOR: {key: 3, title: 'business_category_3'},
  MANUFACTURER: {key: 4, title: 'business_category_4'},
  INVESTORS: {key: 5, title: 'business_category_5'},
} as const;

/** The parts of the application that an organisation can use. */
export const BusinessPlateType = {
  SYSTEM: {key: 1, title: 'business_plate_1'},
  DEVICE: {key: 2, title: 'business_plate_2'},
  PRODUCT: {key: 3, title: 'business_plate_3'},
  APPLICATION: {key: 4, title: 'business_plate_4'},
  MANAGEMENT: {key: 5, title: 'business_plate_5'},
  OPERATE: {key: 6, title: 'business_plate_6'},
} as const;

/** The modules of the application. */
export const BusinessModule = {
  MONITOR: {key: 1, type: 'monitor'},
  PLANT: {key: 2, type: 'plant'},
  SUBSYSTEM: {key: 3, type: 'subsystem'},
  DEVICE: {key: 4, type: 'device'},
  ALERT: {key: 5, type: 'alert'},
  PRODUCT: {key: 6, type: 'product'},
  APPLICATION: {key: 7, type: 'application'},
  MANAGEMENT: {key: 8, type: 'management'},
} as const;

/** The tabs of the page for operation and maintenance. */
export const OperationTab = {
  workorder: {title: 'reducer_operation_list_360_1_15', tag: 'workorder'},
  maintenance: {title: 'reducer_operation_list_360_1_16', tag: 'maintenance'},
} as const;

export type BusinessTypeEntry = (typeof BusinessType)[keyof typeof BusinessType];
export type BusinessCategoryEntry = (typeof BusinessCategory)[keyof typeof BusinessCategory];

export const getBusinessTypeList = (): BusinessTypeEntry[] => [BusinessType.BUSINESS, BusinessType.PERSONAL];

/** Returns the categories that the user can select. An existing organisation may also have `OPERATOR`. */
export const getBusinessCategoryList = (): BusinessCategoryEntry[] => [
  BusinessCategory.INSTALLER,
  BusinessCategory.INVESTORS,
  BusinessCategory.DISTRIBUTOR,
  BusinessCategory.MANUFACTURER,
];

export const getBusinessPlateTypeList = () => Object.values(BusinessPlateType);
