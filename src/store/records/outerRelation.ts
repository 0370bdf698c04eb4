/**
 * The relation through which the account has access to a plant or a device of another owner. Without an `id`, the
 * account itself is the owner.
 */
export type OuterRelation = {
  id?: number;
  roleId?: number;
  roleName?: string;
  /** The type of the owner: 1 for an organisation, 2 for a user. */
  sourceEntityType?: number;
  organization?: {name?: string; logo?: string};
  userInfo?: {name?: string; photo?: string};
};
