/** The data centres in which an account exists, and the area that its user has chosen. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post} from '@/foundation/http/client';
import {listOf} from '@/foundation/http/expectations';

const {USER} = ApiConfig.NGINX;

export const getMultiDataCenterList = () =>
  get(`${USER}/acc/mdc/list-except-current`, undefined, {expect: listOf<{key: string}>});

/** Asked before a sign-in, hence without one. */
export const checkAccountMdcExit = (account: object) =>
  post(`${USER}/acc/mdc/account-mdc-exist`, account, {isAuth: false});

export const keepSelectArea = (area: object) => post(`${USER}/acc/select-area`, area);

export const keepSelectBusinessArea = (area: object) => post(`${USER}/acc/select-business-area`, area);
