/** Finds what a value of the service stands for, in a table of values or in a list of its items. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';

type Items<Item> = readonly Item[] | Readonly<Record<string, Item>>;

/**
 * The item whose `key`, or other field, holds the value. A number and the same number as a text are one: the
 * service writes both.
 */
export function itemOf<Item extends object>(
  items: Items<Item>,
  value: unknown,
  field: NoInfer<keyof Item> = 'key' as keyof Item,
): Item | undefined {
  if (value === null || value === undefined) return undefined;
  return Object.values(items).find(item => String(item[field]) === String(value));
}

/** The item's title in the language of the interface, and "--" for a value that nobody knows. */
export function titleOf<Item extends {readonly title: string}>(
  items: Items<Item>,
  value: unknown,
  field?: NoInfer<keyof Item>,
): string {
  const item = itemOf(items, value, field);
  return item ? i18nt(item.title as MessageKey) : Constant.NO_DATA_SHOW;
}
