/** How a plant or a device has reached the account. One of the account's own has no `id` here. */
export type OuterRelation = {
  id?: number;
  roleId?: number;
  roleName?: string;
  /** 1 from an organisation, 2 from a user. */
  sourceEntityType?: number;
  organization?: {name?: string; logo?: string};
  userInfo?: {name?: string; photo?: string};
};
