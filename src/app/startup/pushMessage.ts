/** A tapped notification loads the account anew and opens the tab that it speaks of. */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {getAccountType} from '@/foundation/storage/loginInfo';
import {getWholeToken} from '@/foundation/storage/tokens';
import {EVENT_UPDATE_PLANT_ALERT} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';
import {requestInitialInfo} from './startUp';

/** The only page that messages open, and its tabs. */
const HOME = '/home';
const TABS: Record<string, string | undefined> = {ALARM: 'Alarm', WORKSHEET: 'Monitor'};

type Roads = {goHome: () => void; goToSignIn: () => void; openTab: (name: string) => void};

export async function followPush(message: unknown, dispatch: AppDispatch, roads: Roads) {
  const target = parsePush(message);
  // A message about anything else must not take the place of a start that is still loading the account.
  if (target?.page !== HOME) return;
  if (!(await getWholeToken())) return roads.goToSignIn();
  if (!(await requestInitialInfo(dispatch, await getAccountType()))) return roads.goToSignIn();
  const tab = TABS[target.type];
  if (tab) roads.openTab(tab);
  else roads.goHome();
  // The list may have been open since before the alarm.
  if (tab === TABS.ALARM) appEventEmitter.emit(EVENT_UPDATE_PLANT_ALERT);
}

/** The message comes from outside, so anything but the expected form is nothing. */
function parsePush(message: unknown): {page: string; type: string} | undefined {
  try {
    const {targetPage, params} = JSON.parse((message as {push_event: string}).push_event);
    return {page: targetPage, type: params.type};
  } catch {
    return undefined;
  }
}
