/**
 * Texts for the types, categories and platform areas of organisations. The service identifies them by number; a
 * number sent as text does not match.
 */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {
  BusinessCategory,
  type BusinessCategoryEntry,
  type BusinessTypeEntry,
  getBusinessCategoryList,
  getBusinessPlateTypeList,
  getBusinessTypeList,
} from '@/foundation/enums/business';
import {i18nt} from '@/foundation/i18n/i18n';

type TitledEntry = {key: number; title: MessageKey};

const findByKey = <Entry extends TitledEntry>(entries: readonly Entry[], key: unknown): Entry | undefined =>
  entries.find(entry => entry.key === key);

const translateOrPlaceholder = (text: MessageKey | undefined) => (text ? i18nt(text) : Constant.NO_DATA_SHOW);
const getTitle = (entry: TitledEntry | undefined) => translateOrPlaceholder(entry?.title);

export const parseBusinessType = (key: unknown) => findByKey(getBusinessTypeList(), key);
export const getBusinessTypeTitle: (type?: BusinessTypeEntry) => string = getTitle;
export const getBusinessTypeName = (type?: BusinessTypeEntry) => translateOrPlaceholder(type?.name);
export const parseBusinessTypeTitle = (key: unknown) => getBusinessTypeTitle(parseBusinessType(key));
export const parseBusinessTypeName = (key: unknown) => getBusinessTypeName(parseBusinessType(key));

/**
 * Returns undefined for `OPERATOR`, which users cannot select. The number 5 means `INVESTORS`, but the text "5" means
 * `INSTALLER`.
 */
export const parseBusinessCategory = (key: unknown): BusinessCategoryEntry | undefined =>
  findByKey(getBusinessCategoryList(), key) ??
  (key === String(BusinessCategory.INVESTORS.key) ? BusinessCategory.INSTALLER : undefined);
export const getBusinessCategoryTitle: (category?: BusinessCategoryEntry) => string = getTitle;
export const parseBusinessCategoryTitle = (key: unknown) =>
  getBusinessCategoryTitle(parseBusinessCategory(key));

export const parseBusinessPlateType = (key: unknown) => findByKey(getBusinessPlateTypeList(), key);
export const getBusinessPlateTypeTitle: (plate?: ReturnType<typeof parseBusinessPlateType>) => string =
  getTitle;
export const parseBusinessPlateTypeTitle = (key: unknown) =>
  getBusinessPlateTypeTitle(parseBusinessPlateType(key));
