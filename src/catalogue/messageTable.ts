/**
 * The types of message tables. The English tables define the keys. Add a new text to the tables of all languages, at
 * the same position.
 */
import type * as english from './english';

type KeyOf<Table> = Table extends unknown ? keyof Table : never;

export type MessageKey = KeyOf<(typeof english)[keyof typeof english]>;
export type MessageTable = Readonly<Partial<Record<MessageKey, string>>>;

/** Returns the text from the first table that contains the key. */
export const findText = (tables: readonly MessageTable[], key: string): string | undefined =>
  tables.find(table => Object.hasOwn(table, key))?.[key as MessageKey];
