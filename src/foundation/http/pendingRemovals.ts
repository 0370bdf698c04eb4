/**
 * IDs of plants that the user is deleting, and tokens of sessions that the user is ending. Other pending requests with
 * such an ID or token then fail, but show no message.
 */

/** Milliseconds. All requests that were pending when the removal ended have ended after this time. */
const REQUEST_TIMEOUT = 30_000;

/** The time until which failed requests are ignored, in epoch milliseconds, by ID or token. */
const ignoreUntil = new Map<string, number>();

/**
 * Call this before deleting a plant or ending a session, and the returned function afterwards, with true if the plant
 * or session no longer exists.
 */
export function trackRemoval(id: number | string): (isRemoved: boolean) => void {
  ignoreUntil.set(String(id), Infinity);
  return isRemoved => void ignoreUntil.set(String(id), isRemoved ? Date.now() + REQUEST_TIMEOUT : 0);
}

/** Returns true while the plant or session is being removed, and for 30 seconds after that has succeeded. */
export const isBeingRemoved = (id: number | string): boolean =>
  (ignoreUntil.get(String(id)) ?? 0) > Date.now();

/** Returns true as soon as a removal has started, even if it has failed since then. */
export const hasRemovalStarted = (id: number | string): boolean => ignoreUntil.has(String(id));

/**
 * Returns whether a request contains the ID of a plant that is being removed. `request` is its path and body in one
 * text.
 */
export const mentionsRemovedId = (request: string): boolean => request.split(/\W+/).some(isBeingRemoved);
