/** Opens the personal view or an organisation view with a new token, or the sign-in page if there is none. */
import {AccountType} from '@/foundation/enums/accountType';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import type {ErrorHandler} from '@/foundation/http/client';
import {withoutErrorMessagesExcept401} from '@/foundation/http/withoutErrorMessages';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearAllSearchHistories} from '@/foundation/storage/searchHistory';
import {clearTokens} from '@/foundation/storage/tokens';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_COMMON,
  UPDATE_ORG_INFO,
  UPDATE_ORG_LIST,
} from '@/store/actionTypes';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import type {OrgListEntry} from '@/store/slices/mine';
import {handleSaveAccountType, loadAccountForView} from './accountSetupEffects';

/** `errorHandler` is called if the session ends while the account is being loaded. */
export function* openPersonalView(errorHandler?: ErrorHandler) {
  yield* clearPreviousView();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);
  yield* loadAccountForView(withoutErrorMessagesExcept401(errorHandler));
}

export function* openOrganisationView(entry?: OrgListEntry | null, errorHandler?: ErrorHandler) {
  yield* clearPreviousView();
  yield* handleSaveAccountType(AccountType.BUSINESS_MEMBER);
  yield* put({type: UPDATE_ORG_INFO, payload: {...entry?.org, nameList: entry?.nameList}});
  yield* loadAccountForView(withoutErrorMessagesExcept401(errorHandler));
}

/** Covers the screens while the view changes. Otherwise the user could edit data of the wrong view. */
export function* withViewChangeOverlay<Result>(change: () => SagaGenerator<Result>): SagaGenerator<Result> {
  yield* put({type: UPDATE_COMMON, payload: {isChangingView: true}});
  try {
    return yield* change();
  } finally {
    yield* put({type: UPDATE_COMMON, payload: {isChangingView: false}});
  }
}

/** Removes the plants, filters, searches and permissions of the previous account. */
export function* clearPreviousAccount() {
  yield* call(clearAllSearchHistories);
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
}

/** Removes the data of the previous view, but keeps the organisations of the user, which are the same in all views. */
function* clearPreviousView() {
  const orgList = yield* select(state => state.mine.orgList);
  yield* clearPreviousAccount();
  yield* put({type: UPDATE_ORG_LIST, payload: {orgList}});
}

/** Ends the session if the view cannot be changed, because the previous token may no longer be valid. */
export async function returnToSignInPage(): Promise<void> {
  await clearTokens();
  clearJpushInfo();
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
