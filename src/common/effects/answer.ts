/** What handlers and their screens say to one another. */
import type {RequestResult} from '@/foundation/http/client';

/** How a handler answers the screen that dispatched it. */
export type GoNext<Data = unknown> = (ok: boolean, data?: Data) => void;

/** What most screens add to their request. */
export type FromScreen<Data = unknown> = {
  goNextCallback?: GoNext<Data>;
  /** The loading veil stands until the answer is there. */
  isShowLoading?: boolean;
};

/** The data of a request that succeeded; undefined for every kind of failure. */
export const dataOf = <Data>(result: RequestResult<Data>): Data | undefined =>
  result.status === true ? result.data : undefined;
