import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkIsDemoModel} from '@/foundation/storage/signedInUser';

/** Wraps a function that changes data. For the demo account, a message is shown instead of calling it. */
export const unlessDemoAccount =
  <Args extends unknown[]>(changeData: (...args: Args) => void) =>
  (...args: Args) =>
    checkIsDemoModel() ? showToast(i18nt('demo_account_tips')) : changeData(...args);
