/** The differences between the forms for a new user and for a new organisation. */
import {PostType} from '@/common/navigation/postBack';
import {REQUEST_BUSINESS_ROLES, REQUEST_USER_ROLES} from '@/store/actionTypes';

export const newAccountOptions = {
  user: {
    roles: REQUEST_USER_ROLES,
    roleListType: undefined,
    searchPage: 'SearchUserPage',
    /** The text of the link to the search for existing accounts. */
    searchText: 'creat_plant144',
  },
  business: {
    roles: REQUEST_BUSINESS_ROLES,
    roleListType: PostType.ADD_ROLE_4_BUSINESS,
    searchPage: 'SearchBusinessPage',
    searchText: 'creat_plant149',
  },
} as const;

export type NewAccountOptions = (typeof newAccountOptions)[keyof typeof newAccountOptions];
