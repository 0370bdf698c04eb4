/**
 * What the user gives up, such as a plant that he deletes, or his sign-in. Requests with it that are on their way
 * meanwhile are refused, which is no news to him.
 */

/** No request takes longer. */
const LONGEST = 30_000;

/** When the last of those requests has ended, by its number or its token. */
const until = new Map<string, number>();

/** Returns what is to be called in the end, with whether it is gone. */
export function giveUp(id: number | string): (isGone: boolean) => void {
  until.set(String(id), Infinity);
  return isGone => void until.set(String(id), isGone ? Date.now() + LONGEST : 0);
}

export const isGivenUp = (id: number | string): boolean => (until.get(String(id)) ?? 0) > Date.now();

/** Also when nobody has heard what came of it. */
export const wasToBeGivenUp = (id: number | string): boolean => until.has(String(id));

/** Whether a request names something of that kind, in its address or its body. */
export const isAboutGivenUp = (request: string): boolean => request.split(/\W+/).some(isGivenUp);
