/** Opens links of the service, in the browser of the phone or on the application's own page. */
import {Linking} from 'react-native';
import {deployment} from '@/foundation/config/deployment';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasWebScheme} from '@/foundation/text/links';

type Navigator = {push(name: string, params: object): void};

export type Link = {
  url: string;
  /** With it the link opens inside the application. */
  navigation?: Navigator;
  title?: string;
  statusBarColor?: string;
};

/** The document-sharing service works only in a real browser. */
const isSharedDocument = (url: string) => url.startsWith(`${deployment.documents.shared}/docs/share/`);

/** Answers whether the link has been opened. */
export async function openLink({url, navigation, title, statusBarColor}: Link): Promise<boolean> {
  if ((!navigation || isSharedDocument(url)) && (await openInSystem(url))) return true;

  if (navigation) navigation.push('WebviewPage', {url, title, statusBarColor});
  else showToast(i18nt('upgrade_app_4'));
  return navigation !== undefined;
}

async function openInSystem(url: string) {
  // Links come from the service as well.
  if (!hasWebScheme(url)) return false;
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}
