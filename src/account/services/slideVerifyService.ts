/** Whether the service asks people to slide a piece into a puzzle before it sends them a code. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getWith, type ErrorHandlers} from '@/foundation/http/client';

export const requestSlideVerifyEnable = (handlers: ErrorHandlers = {}) =>
  getWith<boolean>(`${ApiConfig.NGINX.BACKYARD_API}/config/slide-verify/enable`, undefined, {
    ...handlers,
    isAuth: false,
  });
