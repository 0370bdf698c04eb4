/**
 * What a message table is. The English ones together are whole and name the keys. A new text is needed in all languages,
 * in the same order.
 */
import type * as english from './english';

type KeyOf<Table> = Table extends unknown ? keyof Table : never;

export type MessageKey = KeyOf<(typeof english)[keyof typeof english]>;
export type MessageTable = Readonly<Partial<Record<MessageKey, string>>>;

/** The text of a key, which stands in one of a language's tables or in none. */
export const textIn = (tables: readonly MessageTable[], key: string): string | undefined =>
  tables.find(table => Object.hasOwn(table, key))?.[key as MessageKey];
