/** Runs a task as soon as the application is idle. Platforms that cannot detect this run it after 200 ms. */
export function runWhenIdle(task: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task);
  else setTimeout(task, 200);
}
