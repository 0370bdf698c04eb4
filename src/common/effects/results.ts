import type {RequestResult} from '@/foundation/http/client';

/** Passes the result of an effect handler to the screen that dispatched the action. */
export type ResultCallback<Data = unknown> = (ok: boolean, data?: Data) => void;

/** Fields that most screens add to the payload of an action. */
export type WithCallback<Data = unknown> = {
  goNextCallback?: ResultCallback<Data>;
  /** Shows the loading overlay until the request has ended. */
  isShowLoading?: boolean;
};

/** Returns the data of a successful request, or undefined if the request failed for any reason. */
export const getData = <Data>(result: RequestResult<Data>): Data | undefined =>
  result.status === true ? result.data : undefined;
