/**
 * A read-only table of items that all have the type `Item`; its names are those that it is written with.
 * Called in two steps because the first type is given and the second one read from the table.
 */
export const tableOf =
  <Item extends object>() =>
  <Name extends string>(items: Readonly<Record<Name, Item>>): Readonly<Record<Name, Item>> =>
    items;
