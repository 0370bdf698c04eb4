/** What the kinds of organisations are called. The service knows them by number; a number written as text is none. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {
  BusinessCategory,
  getBusinessCategoryList,
  getBusinessPlateTypeList,
  getBusinessTypeList,
  type BusinessCategoryEntry,
  type BusinessTypeEntry,
} from '@/foundation/enums/business';
import {i18nt} from '@/foundation/i18n/i18n';

type Titled = {key: number; title: MessageKey};

const findIn = <Entry extends Titled>(entries: readonly Entry[], key: unknown): Entry | undefined =>
  entries.find(entry => entry.key === key);

const textOf = (text: MessageKey | undefined) => (text ? i18nt(text) : Constant.NO_DATA_SHOW);
const titleOf = (entry: Titled | undefined) => textOf(entry?.title);

export const parseBusinessType = (key: unknown) => findIn(getBusinessTypeList(), key);
export const getBusinessTypeTitle: (type?: BusinessTypeEntry) => string = titleOf;
export const getBusinessTypeName = (type?: BusinessTypeEntry) => textOf(type?.name);
export const parseBusinessTypeTitle = (key: unknown) => getBusinessTypeTitle(parseBusinessType(key));
export const parseBusinessTypeName = (key: unknown) => getBusinessTypeName(parseBusinessType(key));

/** A category that nobody can choose has no text. The key of investors, written as text, stands for installers. */
export const parseBusinessCategory = (key: unknown): BusinessCategoryEntry | undefined =>
  findIn(getBusinessCategoryList(), key) ??
  (key === String(BusinessCategory.INVESTORS.key) ? BusinessCategory.INSTALLER : undefined);
export const getBusinessCategoryTitle: (category?: BusinessCategoryEntry) => string = titleOf;
export const parseBusinessCategoryTitle = (key: unknown) =>
  getBusinessCategoryTitle(parseBusinessCategory(key));

export const parseBusinessPlateType = (key: unknown) => findIn(getBusinessPlateTypeList(), key);
export const getBusinessPlateTypeTitle: (plate?: ReturnType<typeof parseBusinessPlateType>) => string =
  titleOf;
export const parseBusinessPlateTypeTitle = (key: unknown) =>
  getBusinessPlateTypeTitle(parseBusinessPlateType(key));
