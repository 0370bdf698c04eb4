/** Whether the service asks people to slide a piece into a puzzle before it sends them a code. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type ErrorHandlers} from '@/foundation/http/client';

export const requestSlideVerifyEnable = ({errorHandler, fetchErrorHandler}: ErrorHandlers = {}) =>
  get<boolean>(
    `${ApiConfig.NGINX.BACKYARD_API}/config/slide-verify/enable`,
    undefined,
    false,
    'hostPort',
    undefined,
    errorHandler,
    fetchErrorHandler,
  );
