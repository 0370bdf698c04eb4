import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get} from '@/foundation/http/client';
import {expectBoolean} from '@/foundation/http/expectations';

/** Requests whether signing in requires the slider verification. */
export const requestSlideVerifyEnable = (handlers: ErrorHandlers = {}) =>
  get(`${ApiConfig.NGINX.BACKYARD_API}/config/slide-verify/enable`, undefined, {
    ...handlers,
    isAuth: false,
    expect: expectBoolean,
  });
