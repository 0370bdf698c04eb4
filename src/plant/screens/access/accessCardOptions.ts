/*
 * Holds two records with the same keys, one for users and one for organisations, so that code
 * which is given either of them needs no branches of its own. The permission entries are the check
 * functions themselves, not their results. The caller runs them with the account type, the
 * permission codes, and the role code and relation of the plant, so one record serves every
 * account.
 */
import {PostType} from '@/common/navigation/postBack';
import {Constant} from '@/foundation/config/constant';
import {
  checkPlantIsCanAddAuthBusiness,
  checkPlantIsCanAddAuthUser,
  checkPlantIsCanEditAuthBusiness,
  checkPlantIsCanEditAuthUser,
  checkPlantIsCanRemoveAuthBusiness,
  checkPlantIsCanRemoveAuthUser,
} from '@/rights/plantRights';
import {
  REQUEST_BUSINESS_ROLES,
  REQUEST_PLANT_BUSINESS,
  REQUEST_PLANT_USER,
  REQUEST_UNBIND_BUSINESS,
  REQUEST_UNBIND_USER,
  REQUEST_USER_ROLES,
} from '@/store/actionTypes';

/** The texts, requests and permissions that differ between the card for users and the one for organisations. */
export const accessCardOptions = {
  user: {
    title: 'device338',
    emptyText: 'creat_plant120',
    addFirst: 'creat_plant146',
    addFurther: 'plant_detail202',
    removalPrompt: 'plant_delete13',
    defaultPicture: Constant.DEFAULT_IMAGE.USER_AVATAR,
    listRequest: REQUEST_PLANT_USER,
    rolesRequest: REQUEST_USER_ROLES,
    removeRequest: REQUEST_UNBIND_USER,
    mayAdd: checkPlantIsCanAddAuthUser,
    mayChangeRole: checkPlantIsCanEditAuthUser,
    mayRemove: checkPlantIsCanRemoveAuthUser,
    rolePostType: PostType.EDIT_ROLE_4_USER,
    creationPage: 'CreateUserPage',
    searchPage: 'SearchUserPage',
  },
  business: {
    title: 'manage124',
    emptyText: 'plant611',
    addFirst: 'plant248',
    addFurther: 'manage218',
    removalPrompt: 'plant_delete14',
    defaultPicture: Constant.DEFAULT_IMAGE.BUSINESS_LOGO,
    listRequest: REQUEST_PLANT_BUSINESS,
    rolesRequest: REQUEST_BUSINESS_ROLES,
    removeRequest: REQUEST_UNBIND_BUSINESS,
    mayAdd: checkPlantIsCanAddAuthBusiness,
    mayChangeRole: checkPlantIsCanEditAuthBusiness,
    mayRemove: checkPlantIsCanRemoveAuthBusiness,
    rolePostType: PostType.EDIT_ROLE_4_BUSINESS,
    creationPage: 'CreateBusinessPage',
    searchPage: 'SearchBusinessPage',
  },
} as const;

/**
 * The union of both records. Code that has not narrowed it can read only keys that both have, so a
 * new key belongs in both. `as const` keeps the exact strings, such as 'CreateUserPage', in the
 * type.
 */
export type AccessCardOptions = (typeof accessCardOptions)[keyof typeof accessCardOptions];
