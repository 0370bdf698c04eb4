import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';

/** A table such as `DeviceType`, or a list of its items. */
type Items<Item> = readonly Item[] | Readonly<Record<string, Item>>;

/**
 * Returns the item whose `field` has this value. The text "5" also matches the number 5, because the service sends
 * both.
 */
export function findItem<Item extends object>(
  items: Items<Item>,
  value: unknown,
  field: NoInfer<keyof Item> = 'key' as keyof Item,
): Item | undefined {
  if (value === null || value === undefined) return undefined;
  return Object.values(items).find(item => String(item[field]) === String(value));
}

/** Returns the translated title of the item, or "--" for an unknown value. */
export function getItemTitle<Item extends {readonly title: string}>(
  items: Items<Item>,
  value: unknown,
  field?: NoInfer<keyof Item>,
): string {
  const item = findItem(items, value, field);
  return item ? i18nt(item.title as MessageKey) : Constant.NO_DATA_SHOW;
}
