/**
 * Fetches what follows the first text. What several screens share lies in a file of its own, which the page only
 * names (see `scripts/afterWebBuild.mjs`), so that the text does not wait for it.
 */
const TRY_AGAIN_AFTER = 3000;

let application: Promise<typeof import('./Application')> | undefined;

export const importApplication = () => (application ??= fetchApplication());

async function fetchApplication(): Promise<typeof import('./Application')> {
  try {
    await fetchSharedCode();
    return await import('./Application');
  } catch (failure) {
    console.warn('The application could not be fetched; trying again.', failure);
    await new Promise(resolve => setTimeout(resolve, TRY_AGAIN_AFTER));
    return fetchApplication();
  }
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
