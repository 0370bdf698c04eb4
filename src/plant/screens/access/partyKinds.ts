/*
 * Gathers what differs between users and organisations as two records of the same shape, so that a
 * caller picks one record once instead of testing the kind at each use. The `may...` entries are
 * functions that the caller runs with the data of the account and the plant; nothing is decided
 * when this module loads. The request entries are action types, which the caller passes on to send
 * the request.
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
export const partyKinds = {
  user: {
    title: 'device338',
    emptyText: 'creat_plant120',
    addFirst: 'creat_plant146',
    addFurther: 'plant_detail202',
    removal: 'plant_delete13',
    defaultPicture: Constant.DEFAULT_IMAGE.USER_AVATAR,
    list: REQUEST_PLANT_USER,
    roles: REQUEST_USER_ROLES,
    unbind: REQUEST_UNBIND_USER,
    mayAdd: checkPlantIsCanAddAuthUser,
    mayChangeRole: checkPlantIsCanEditAuthUser,
    mayRemove: checkPlantIsCanRemoveAuthUser,
    editRole: PostType.EDIT_ROLE_4_USER,
    creation: 'CreateUserPage',
    search: 'SearchUserPage',
  },
  business: {
    title: 'manage124',
    emptyText: 'plant611',
    addFirst: 'plant248',
    addFurther: 'manage218',
    removal: 'plant_delete14',
    defaultPicture: Constant.DEFAULT_IMAGE.BUSINESS_LOGO,
    list: REQUEST_PLANT_BUSINESS,
    roles: REQUEST_BUSINESS_ROLES,
    unbind: REQUEST_UNBIND_BUSINESS,
    mayAdd: checkPlantIsCanAddAuthBusiness,
    mayChangeRole: checkPlantIsCanEditAuthBusiness,
    mayRemove: checkPlantIsCanRemoveAuthBusiness,
    editRole: PostType.EDIT_ROLE_4_BUSINESS,
    creation: 'CreateBusinessPage',
    search: 'SearchBusinessPage',
  },
} as const;

/**
 * Derived from the records, so it follows each change to them. A key that only one record has
 * cannot be read from this type without narrowing, so both need the same keys.
 */
export type PartyKind = (typeof partyKinds)[keyof typeof partyKinds];
