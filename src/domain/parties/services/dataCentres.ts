/** Requests for the data centres in which an account exists, and for the region that the user has selected. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post} from '@/foundation/http/client';
import {expectList} from '@/foundation/http/expectations';

const {USER} = ApiConfig.NGINX;

export const getMultiDataCenterList = () =>
  get(`${USER}/acc/mdc/list-except-current`, undefined, {expect: expectList<{key: string}>});

/** Sent without a token, because the user has not signed in yet. */
export const checkAccountMdcExit = (account: object) =>
  post(`${USER}/acc/mdc/account-mdc-exist`, account, {isAuth: false});

export const keepSelectArea = (area: object) => post(`${USER}/acc/select-area`, area);

export const keepSelectBusinessArea = (area: object) => post(`${USER}/acc/select-business-area`, area);
