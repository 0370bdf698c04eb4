import {ApiConfig} from '@/foundation/config/apiConfig';
import {post, type ErrorHandlers} from '@/foundation/http/client';

/** Ends the session at the service. */
export const logout = (handlers?: ErrorHandlers) =>
  post(`${ApiConfig.NGINX.OAUTH2}/oauth/logout`, {}, handlers);
