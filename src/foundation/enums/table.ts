/**
 * Creates a read-only table of items: `createTable<DeviceTypeItem>()({METER: {…}})`. The compiler checks the items, and
 * infers their names. This needs two calls, because TypeScript infers either all type parameters of a call or none.
 */
export const createTable =
  <Item extends object>() =>
  <Name extends string>(items: Readonly<Record<Name, Item>>): Readonly<Record<Name, Item>> =>
    items;
