/** The differences between the search for users and the search for organisations. */
import {PostType} from '@/common/navigation/postBack';
import {Constant} from '@/foundation/config/constant';
import {Storage} from '@/foundation/storage/storage';
import {
  REQUEST_BIND_BUSINESS,
  REQUEST_BIND_USER,
  REQUEST_BUSINESS_LIST_4_SEARCH,
  REQUEST_USER_LIST_4_SEARCH,
} from '@/store/actionTypes';

/**
 * Each entry is handed over whole as `kind`, so the search request of one entry cannot be combined
 * with the bind request of the other. `as const` keeps the literal types: `placeholder` stays the
 * type 'creat_plant119' or 'manage316' instead of widening to string.
 */
export const userAndOrganisationSearchOptions = {
  user: {
    historyKey: Storage.USER_LIST_SEARCH_HISTORY,
    placeholder: 'creat_plant119',
    nothingFound: 'creat_plant120',
    defaultPicture: Constant.DEFAULT_IMAGE.USER_AVATAR,
    /** Shows the phone number and the e-mail address of each result. */
    hasContacts: true,
    search: REQUEST_USER_LIST_4_SEARCH,
    bind: REQUEST_BIND_USER,
    roleListType: PostType.ADD_ROLE_4_USER,
    pageName: 'SearchUserPage',
  },
  business: {
    historyKey: Storage.BUSINESS_LIST_SEARCH_HISTORY,
    placeholder: 'manage316',
    nothingFound: 'plant611',
    defaultPicture: Constant.DEFAULT_IMAGE.BUSINESS_LOGO,
    hasContacts: false,
    search: REQUEST_BUSINESS_LIST_4_SEARCH,
    bind: REQUEST_BIND_BUSINESS,
    roleListType: PostType.ADD_ROLE_4_BUSINESS,
    pageName: 'SearchBusinessPage',
  },
} as const;

/**
 * The union of the two entries, derived from the object. An entry added there joins this type
 * without a change here.
 */
export type UserOrOrganisationSearchOptions =
  (typeof userAndOrganisationSearchOptions)[keyof typeof userAndOrganisationSearchOptions];
