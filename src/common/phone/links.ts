import {Linking} from 'react-native';
import {deployment} from '@/foundation/config/deployment';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasHttpScheme} from '@/foundation/text/links';

type Navigator = {push(name: string, params: object): void};

export type LinkOptions = {
  url: string;
  /** If set, the link opens in the application instead of the browser. */
  navigation?: Navigator;
  title?: string;
  statusBarColor?: string;
};

/** The pages of the document-sharing service work only in a browser. */
const isSharedDocument = (url: string) => url.startsWith(`${deployment.documents.shared}/docs/share/`);

/** Opens a link in the browser or in the application. Returns false, and shows a message, if neither is possible. */
export async function openLink({url, navigation, title, statusBarColor}: LinkOptions): Promise<boolean> {
  if ((!navigation || isSharedDocument(url)) && (await openInBrowser(url))) return true;

  if (navigation) navigation.push('WebviewPage', {url, title, statusBarColor});
  else showToast(i18nt('upgrade_app_4'));
  return navigation !== undefined;
}

async function openInBrowser(url: string) {
  // Some links come from the service. Schemes other than `http` and `https` could start another application.
  if (!hasHttpScheme(url)) return false;
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}
