import {Linking} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';

const paymentApps = [
  {scheme: /^alipays?:/i, missingText: 'webviewpage_2'},
  {scheme: /^weixin:/i, missingText: 'webviewpage_3'},
] as const;

/** Opens the payment application for a link on a web page. Ignores links to all other applications. */
export async function openPaymentApp(url: string): Promise<void> {
  const app = paymentApps.find(({scheme}) => scheme.test(url));
  if (!app) return;
  try {
    await Linking.openURL(url);
  } catch {
    showToast(i18nt(app.missingText));
  }
}
