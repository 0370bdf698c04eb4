import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {getAccountType} from '@/foundation/storage/loginInfo';
import {getWholeToken} from '@/foundation/storage/tokens';
import {EVENT_UPDATE_PLANT_ALERT} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';
import {loadSignedInAccount} from './startUp';

/** Notifications open only the home screen. Their type determines the tab. */
const HOME = '/home';
const TABS: Record<string, string | undefined> = {ALARM: 'Alarm', WORKSHEET: 'Monitor'};

type PageOpeners = {goHome: () => void; goToSignIn: () => void; openTab: (name: string) => void};

/** Opens the tab that a tapped notification refers to, after loading the account again. */
export async function openNotification(message: unknown, dispatch: AppDispatch, pages: PageOpeners) {
  const target = parsePush(message);
  // Ignore other notifications: loading the account again would interrupt a start that is still pending.
  if (target?.page !== HOME) return;
  if (!(await getWholeToken())) return pages.goToSignIn();
  if (!(await loadSignedInAccount(dispatch, await getAccountType()))) return pages.goToSignIn();
  const tab = TABS[target.type];
  if (tab) pages.openTab(tab);
  else pages.goHome();
  // The list of alerts may have been loaded before the alarm.
  if (tab === TABS.ALARM) appEventEmitter.emit(EVENT_UPDATE_PLANT_ALERT);
}

/**
 * Parses the message of a notification. Returns undefined if the message does not have the expected format, because it
 * comes from outside the application.
 */
function parsePush(message: unknown): {page: string; type: string} | undefined {
  try {
    const {targetPage, params} = JSON.parse((message as {push_event: string}).push_event);
    return {page: targetPage, type: params.type};
  } catch {
    return undefined;
  }
}
