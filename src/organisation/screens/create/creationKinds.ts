/** What differs between a new user and a new organisation. */
import {PostType} from '@/common/navigation/postBack';
import {REQUEST_BUSINESS_ROLES, REQUEST_USER_ROLES} from '@/store/actionTypes';

export const creationKinds = {
  user: {
    roles: REQUEST_USER_ROLES,
    rolePurpose: undefined,
    searchPage: 'SearchUserPage',
    /** Asks whether there is an account already, and leads to the search. */
    searchText: 'creat_plant144',
  },
  business: {
    roles: REQUEST_BUSINESS_ROLES,
    rolePurpose: PostType.ADD_ROLE_4_BUSINESS,
    searchPage: 'SearchBusinessPage',
    searchText: 'creat_plant149',
  },
} as const;

export type CreationKind = (typeof creationKinds)[keyof typeof creationKinds];
