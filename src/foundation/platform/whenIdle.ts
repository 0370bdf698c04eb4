/** Leaves what can wait until nothing else is to be done. Not every platform tells when that is. */
export function whenIdle(task: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task);
  else setTimeout(task, 200);
}
