/** What follows a token that opens a view, and what follows the refusal of one. */
import {AccountType} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import type {ErrorHandler} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {forgetSearches} from '@/foundation/storage/searchHistory';
import {clearTokens} from '@/foundation/storage/tokens';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_COMMON,
  UPDATE_ORG_INFO,
  UPDATE_PUSH_INFO,
} from '@/store/actionTypes';
import {call, delay, put, select, spawn, type SagaGenerator} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import type {OrgListEntry} from '@/store/slices/mine';
import {
  handleSaveAccountType,
  requestLoginBSuccess,
  requestLoginCSuccess,
  SIGN_IN_UNKNOWN,
  type InitRequest,
} from './initEffects';

/** `errorHandler` hears of refusals while the account is loaded; a sign-in that the service ends is one. */
export function* openPersonalView(errorHandler?: ErrorHandler) {
  yield* forgetAccountBefore();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);
  yield* fillView(payload => requestLoginCSuccess({type: REQUEST_INIT_INFO_C, payload}), errorHandler);
}

export function* openOrganisation(entry?: OrgListEntry | null, errorHandler?: ErrorHandler) {
  yield* forgetAccountBefore();
  yield* handleSaveAccountType(AccountType.BUSINESS_MEMBER);
  yield* put({type: UPDATE_ORG_INFO, payload: {...entry?.org, nameList: entry?.nameList}});
  yield* fillView(payload => requestLoginBSuccess({type: REQUEST_INIT_INFO_B, payload}), errorHandler);
}

/** What the user did meanwhile would happen in the view that is being left, or already in the other one. */
export function* holdingUser(change: () => SagaGenerator<unknown>): SagaGenerator<void> {
  yield* put({type: UPDATE_COMMON, payload: {isChangingView: true}});
  try {
    yield* change();
  } finally {
    yield* put({type: UPDATE_COMMON, payload: {isChangingView: false}});
  }
}

type Load = (handlers: InitRequest['payload']) => SagaGenerator<boolean>;

/** Seconds between one attempt and the next. */
const PAUSES = [3, 10, 30, 60];

/** Without its account a view is empty and allows nothing, so the user hears of it and it is loaded again. */
function* fillView(load: Load, errorHandler?: ErrorHandler) {
  let isEnded = false;
  const isFilled = yield* load({
    // One message for all requests; only the end of the sign-in is left to the client.
    errorHandler(status, code) {
      if (status !== SIGN_IN_UNKNOWN) return true;
      isEnded = true;
      return errorHandler?.(status, code);
    },
    fetchErrorHandler: silently.fetchErrorHandler,
  });
  if (isEnded) return;
  if (!isFilled && !(yield* select(isMemberWithoutRole))) {
    showToast(i18nt('servicesutils_5'));
    yield* spawn(fillLater, load);
  }
  yield* put({type: UPDATE_PUSH_INFO, payload: silently});
}

const isMemberWithoutRole = ({mine}: RootState) => Boolean(mine.userInfo.id) && !mine.orgUser?.roleId;

function* fillLater(load: Load) {
  for (const seconds of PAUSES) {
    yield* delay(seconds * 1000);
    if (yield* load(silently)) return;
  }
}

/** Plants, filters, searches and rights of one account or organisation must not show up in the next. */
function* forgetAccountBefore() {
  yield* call(forgetSearches);
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
}

export async function leaveForSignIn(): Promise<void> {
  await clearTokens();
  clearJpushInfo();
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
