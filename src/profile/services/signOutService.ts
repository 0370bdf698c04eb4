/** The end of a sign-in at the service. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post, type ErrorHandlers} from '@/foundation/http/client';

export const logout = (handlers?: ErrorHandlers) =>
  post(`${ApiConfig.NGINX.OAUTH2}/oauth/logout`, {}, handlers);
