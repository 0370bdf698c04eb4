/** To whom a new plant can be opened at once: members hand it to its user, users to an organisation. */
import {Constant} from '@/foundation/config/constant';
import {checkPlantIsCanRemoveAuthBusiness, checkPlantIsCanRemoveAuthUser} from '@/rights/plantRights';
import {
  REQUEST_PLANT_BUSINESS,
  REQUEST_PLANT_USER,
  REQUEST_UNBIND_BUSINESS,
  REQUEST_UNBIND_USER,
} from '@/store/actionTypes';

export const grantKinds = {
  user: {
    icon: 'authorize-users1',
    title: 'creat_plant140',
    text: 'creat_plant76',
    doneTitle: 'creat_plant95',
    removal: 'plant_delete13',
    defaultPicture: Constant.DEFAULT_IMAGE.USER_AVATAR,
    opens: 'CreateUserPage',
    /** They tell here what they have done. */
    pages: ['CreateUserPage', 'SearchUserPage'],
    list: REQUEST_PLANT_USER,
    unbind: REQUEST_UNBIND_USER,
    mayRemove: checkPlantIsCanRemoveAuthUser,
  },
  business: {
    icon: 'authorize-business-units1',
    title: 'business_card_1',
    text: 'business_card_2',
    doneTitle: 'business_card_3',
    removal: 'plant_delete14',
    defaultPicture: Constant.DEFAULT_IMAGE.BUSINESS_LOGO,
    opens: 'SearchBusinessPage',
    pages: ['CreateBusinessPage', 'SearchBusinessPage'],
    list: REQUEST_PLANT_BUSINESS,
    unbind: REQUEST_UNBIND_BUSINESS,
    mayRemove: checkPlantIsCanRemoveAuthBusiness,
  },
} as const;

export type GrantKind = (typeof grantKinds)[keyof typeof grantKinds];
