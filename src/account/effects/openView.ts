/** What follows a token that opens a view, and what follows the refusal of one. */
import {AccountType} from '@/foundation/enums/accountType';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import type {ErrorHandler} from '@/foundation/http/client';
import {unlessSignInEnded} from '@/foundation/http/silently';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {forgetSearches} from '@/foundation/storage/searchHistory';
import {clearTokens} from '@/foundation/storage/tokens';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_COMMON,
  UPDATE_ORG_INFO,
  UPDATE_ORG_LIST,
} from '@/store/actionTypes';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {OrgListEntry} from '@/store/slices/mine';
import {fillView, handleSaveAccountType} from './initEffects';

/** `errorHandler` hears when the service ends the sign-in while the account is loaded. */
export function* openPersonalView(errorHandler?: ErrorHandler) {
  yield* forgetViewBefore();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);
  yield* fillView(unlessSignInEnded(errorHandler));
}

export function* openOrganisation(entry?: OrgListEntry | null, errorHandler?: ErrorHandler) {
  yield* forgetViewBefore();
  yield* handleSaveAccountType(AccountType.BUSINESS_MEMBER);
  yield* put({type: UPDATE_ORG_INFO, payload: {...entry?.org, nameList: entry?.nameList}});
  yield* fillView(unlessSignInEnded(errorHandler));
}

/** What the user did meanwhile would happen in the view that is being left, or already in the other one. */
export function* holdingUser<Result>(change: () => SagaGenerator<Result>): SagaGenerator<Result> {
  yield* put({type: UPDATE_COMMON, payload: {isChangingView: true}});
  try {
    return yield* change();
  } finally {
    yield* put({type: UPDATE_COMMON, payload: {isChangingView: false}});
  }
}

/** Plants, filters, searches and rights of one account must not show up in the next. */
export function* forgetAccountBefore() {
  yield* call(forgetSearches);
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
}

/** The same for the views of one account, which are offered on in each of them. */
function* forgetViewBefore() {
  const orgList = yield* select(state => state.mine.orgList);
  yield* forgetAccountBefore();
  yield* put({type: UPDATE_ORG_LIST, payload: {orgList}});
}

/** The service has refused the view that was to come, and knows the one before no longer. */
export async function leaveForSignIn(): Promise<void> {
  await clearTokens();
  clearJpushInfo();
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
