/**
 * Fetches the screens that follow the first page. What several of them share lies in a file of its own, which the
 * page only names (see `scripts/sharedCodeLater.mjs`), so that the first screen does not wait for it.
 */
export async function importFurther() {
  await fetchSharedCode();
  return import('./FurtherScreens');
}

/** A page that does not name the file has loaded it at its start. */
async function fetchSharedCode() {
  const named = document.querySelector<HTMLLinkElement>('#shared-code');
  if (!named) return;
  const script = document.createElement('script');
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = () => reject(new Error('The code that screens share could not be fetched.'));
    script.src = named.href;
    document.head.append(script);
  });
  named.remove();
}
