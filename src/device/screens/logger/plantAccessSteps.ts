import {Constant} from '@/foundation/config/constant';
import {checkPlantIsCanRemoveAuthBusiness, checkPlantIsCanRemoveAuthUser} from '@/rights/plantRights';
import {
  REQUEST_PLANT_BUSINESS,
  REQUEST_PLANT_USER,
  REQUEST_UNBIND_BUSINESS,
  REQUEST_UNBIND_USER,
} from '@/store/actionTypes';

/** The texts, pages and actions with which a user or an organisation gets access to a new plant. */
export const plantAccessSteps = {
  user: {
    icon: 'authorize-users1',
    title: 'creat_plant140',
    text: 'creat_plant76',
    doneTitle: 'creat_plant95',
    removalPrompt: 'plant_delete13',
    defaultPicture: Constant.DEFAULT_IMAGE.USER_AVATAR,
    firstPage: 'CreateUserPage',
    /** The pages that return the account with the new access. */
    resultPages: ['CreateUserPage', 'SearchUserPage'],
    list: REQUEST_PLANT_USER,
    unbind: REQUEST_UNBIND_USER,
    mayRemove: checkPlantIsCanRemoveAuthUser,
  },
  business: {
    icon: 'authorize-business-units1',
    title: 'business_card_1',
    text: 'business_card_2',
    doneTitle: 'business_card_3',
    removalPrompt: 'plant_delete14',
    defaultPicture: Constant.DEFAULT_IMAGE.BUSINESS_LOGO,
    firstPage: 'SearchBusinessPage',
    resultPages: ['CreateBusinessPage', 'SearchBusinessPage'],
    list: REQUEST_PLANT_BUSINESS,
    unbind: REQUEST_UNBIND_BUSINESS,
    mayRemove: checkPlantIsCanRemoveAuthBusiness,
  },
} as const;

export type PlantAccessStepConfig = (typeof plantAccessSteps)[keyof typeof plantAccessSteps];
