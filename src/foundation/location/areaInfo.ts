/** A country or an administrative area. The default area of a new organisation lacks the optional fields. */
export type AreaInfo = {
  id: number | string;
  name: string;
  /** For a country, its two-letter code, such as `DE`. */
  code: string;
  defaultTimezone: string;
  defaultCurrency: string;
  /** 0 for a country. */
  parentId?: number | string;
  /** 1 for a country, 2 for the areas below it, and so on. */
  level?: number;
  /** Number of levels in the country of this area. */
  totalLevel?: number;
  code3?: string;
  latitude?: number;
  longitude?: number;
  /** The selected area on the next level. */
  child?: AreaInfo;
};

/** A country of which at least the two-letter code is known. */
export type Country = Partial<AreaInfo> & Pick<AreaInfo, 'code'>;
