/** What follows a token that opens a view, and what follows the refusal of one. */
import {put} from 'typed-redux-saga';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_ORG_INFO,
  UPDATE_PUSH_INFO,
} from '@/store/actionTypes';
import type {OrgListEntry} from '@/store/slices/mine';
import {AccountType} from '@/foundation/enums/accountType';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {
  handleSaveAccountType,
  requestLoginBSuccess,
  requestLoginCSuccess,
  updatePushInfo,
} from './initEffects';

export function* openPersonalView() {
  yield* forgetAccountBefore();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);
  yield* requestLoginCSuccess({type: REQUEST_INIT_INFO_C});
  yield* updatePushInfo({type: UPDATE_PUSH_INFO});
}

export function* openOrganisation(entry?: OrgListEntry | null) {
  yield* forgetAccountBefore();
  yield* handleSaveAccountType(AccountType.BUSINESS_MEMBER);
  yield* put({type: UPDATE_ORG_INFO, payload: {...entry?.org, nameList: entry?.nameList}});
  yield* requestLoginBSuccess({type: REQUEST_INIT_INFO_B});
  yield* updatePushInfo({type: UPDATE_PUSH_INFO});
}

/** Plants, filters and rights of one account or organisation must not show up in the next. */
function* forgetAccountBefore() {
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
}

export async function leaveForSignIn(): Promise<void> {
  await clearTokens();
  clearJpushInfo();
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
