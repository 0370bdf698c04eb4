/**
 * Fetches what follows the first text. What several screens share lies in a file of its own, which the page only
 * names (see `scripts/afterWebBuild.mjs`), so that the text does not wait for it.
 */
import {i18nt} from '@/foundation/i18n/i18n';

const TRY_AGAIN_AFTER = 3000;

let application: Promise<typeof import('./Application')> | undefined;

export const importApplication = () => (application ??= fetchApplication());

async function fetchApplication(): Promise<typeof import('./Application')> {
  try {
    await fetchSharedCode();
    const found = await import('./Application');
    tell('');
    return found;
  } catch (failure) {
    console.warn('The application could not be fetched; trying again.', failure);
    tell(i18nt('net_connect_failed_tips'));
    await new Promise(resolve => setTimeout(resolve, TRY_AGAIN_AFTER));
    return fetchApplication();
  }
}

/** On the launch picture, where the page has said the same of its first scripts. */
function tell(trouble: string) {
  const place = document.querySelector('#trouble');
  if (place) place.textContent = trouble;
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
