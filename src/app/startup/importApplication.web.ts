import {i18nt} from '@/foundation/i18n/i18n';

/** Milliseconds. */
const RETRY_DELAY = 3000;

let application: Promise<typeof import('./Application')> | undefined;

/** Loads the application, except for the agreement, which is already loaded. Tries again until that succeeds. */
export const importApplication = () => (application ??= fetchApplication());

async function fetchApplication(): Promise<typeof import('./Application')> {
  try {
    await fetchSharedCode();
    const module = await import('./Application');
    showMessage('');
    return module;
  } catch (failure) {
    console.warn('The application could not be loaded. Trying again.', failure);
    showMessage(i18nt('net_connect_failed_tips'));
    await new Promise(resolve => setTimeout(resolve, RETRY_DELAY));
    return fetchApplication();
  }
}

/** Shows a message on the launch image, in the element in which `public/index.html` shows its own errors. */
function showMessage(text: string) {
  const element = document.querySelector('#trouble');
  if (element) element.textContent = text;
}

/**
 * Loads the script with the code that several screens share. The page contains only a link to it (see
 * `scripts/afterWebBuild.mjs`), so that it does not delay the agreement. A page without this link has already loaded
 * the script.
 */
async function fetchSharedCode() {
  const link = document.querySelector<HTMLLinkElement>('#shared-code');
  if (!link) return;
  const script = document.createElement('script');
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = () => reject(new Error('The shared code could not be loaded.'));
    script.src = link.href;
    document.head.append(script);
  });
  link.remove();
}
