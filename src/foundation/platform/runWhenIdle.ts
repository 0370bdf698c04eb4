/** Runs a task when the application is idle, or after 200 ms on platforms that do not report that. */
export function runWhenIdle(task: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task);
  else setTimeout(task, 200);
}
