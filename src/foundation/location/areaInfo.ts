/** Countries and the areas inside them, as the region service knows them. */

/** The default area of a new organisation has only the required fields. */
export type AreaInfo = {
  id: number | string;
  name: string;
  /** Of a country: its two letters. */
  code: string;
  defaultTimezone: string;
  defaultCurrency: string;
  /** 0 at the top. */
  parentId?: number | string;
  /** 1 is a country. */
  level?: number;
  /** How many levels the country of this area has. */
  totalLevel?: number;
  code3?: string;
  latitude?: number;
  longitude?: number;
  /** The next area down, once a chain has been linked. */
  child?: AreaInfo;
};

/** A country of which perhaps only the two letters are known. */
export type Country = Partial<AreaInfo> & Pick<AreaInfo, 'code'>;
