/** Leaves what can wait until nothing else is to be done. Not every platform tells when that is. */
export function whenIdle(task: () => void, patience?: number) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task, {timeout: patience});
  else setTimeout(task, 200);
}
