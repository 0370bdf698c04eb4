/** Whether the service asks people to slide a piece into a puzzle before it sends them a code. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type ErrorHandlers} from '@/foundation/http/client';
import {flag} from '@/foundation/http/expectations';

export const requestSlideVerifyEnable = (handlers: ErrorHandlers = {}) =>
  get(`${ApiConfig.NGINX.BACKYARD_API}/config/slide-verify/enable`, undefined, {
    ...handlers,
    isAuth: false,
    expect: flag,
  });
