/** For whatever changes something: the demonstration account may look at everything and change nothing. */
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkIsDemoModel} from '@/foundation/storage/signedInUser';

export const unlessDemonstration =
  <Given extends unknown[]>(act: (...given: Given) => void) =>
  (...given: Given) =>
    checkIsDemoModel() ? showToast(i18nt('demo_account_tips')) : act(...given);
