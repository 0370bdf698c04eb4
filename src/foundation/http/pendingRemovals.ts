/**
 * IDs of plants that the user is deleting, and tokens of sessions that the user is ending. Other pending requests with
 * such an ID or token fail as a consequence, which needs no message.
 */

/** Milliseconds. Pending requests have ended after this time. */
const REQUEST_TIMEOUT = 30_000;

/** The time until which failed requests are ignored, in epoch milliseconds, by ID or token. */
const ignoreUntil = new Map<string, number>();

/** Returns a function to call at the end, with true if the plant or session no longer exists. */
export function startRemoval(id: number | string): (isRemoved: boolean) => void {
  ignoreUntil.set(String(id), Infinity);
  return isRemoved => void ignoreUntil.set(String(id), isRemoved ? Date.now() + REQUEST_TIMEOUT : 0);
}

/** Returns true during the removal, and for 30 seconds after it has succeeded. */
export const isBeingRemoved = (id: number | string): boolean =>
  (ignoreUntil.get(String(id)) ?? 0) > Date.now();

/** Also returns true if the removal failed, or if there was no response. */
export const hasRemovalStarted = (id: number | string): boolean => ignoreUntil.has(String(id));

/** Accepts the path and the body of a request in one text. */
export const mentionsRemovedId = (request: string): boolean => request.split(/\W+/).some(isBeingRemoved);
