/** What registration and the recovery of a password do alike. Both keep what is typed in a slice until they end. */
import {dataOf} from '@/common/effects/answer';
import {offerSlider, type CodeAnswer} from '@/common/verification/codeAnswer';
import {passwordCheck} from '@/domain/parties/services/accountService';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Action} from '@/store/action';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {AppAction, SliceActionType, SlicePayload} from '@/store/rootReducer';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

/** Keeps what was typed or chosen. A text that is too long leaves the one before. */
export const keeping = <Field extends string, Type extends SliceActionType>(
  field: Field,
  type: Type,
  longest = Infinity,
) =>
  function* ({payload}: {payload: Record<Field, SlicePayload<Type>>}) {
    const value = payload[field];
    if (typeof value === 'string' && value.length > longest) return;
    yield* put({type, payload: value} as AppAction);
  };

/**
 * Changes between e-mail address and mobile number. The other kind of account keeps its text, for those who
 * come back to it. `save` is how the actions of the slice begin.
 */
export const changingInputMode = (save: 'saveReg' | 'savePwd') =>
  function* ({payload: {isEmailInput}}: Action<{isEmailInput: boolean}>) {
    yield* put({type: `${save}InputMode`, payload: isEmailInput});
    yield* put({type: `${save}VerCode`, payload: ''});
    yield* put({type: isEmailInput ? `${save}Email` : `${save}Phone`, payload: ''});
    yield* put({type: `${save}GetVerCodeBtnState`, payload: false});
  };

export type CodeOrder = {goNextCallback: CodeAnswer; awscInfo?: AwscInfo};

export function* sendCode(
  {goNextCallback, awscInfo}: CodeOrder,
  request: (order: {awscInfo?: AwscInfo; errorHandler: ErrorHandler}) => Promise<RequestResult>,
) {
  LoadingManager.showLoading();
  try {
    const order = {awscInfo, errorHandler: offerSlider(goNextCallback)};
    const {status = false, data} = yield* call(request, order);
    goNextCallback(status, data);
  } finally {
    // At once, because the slider may be waiting below.
    LoadingManager.dismissLoadingNow();
  }
}

/**
 * Sends what the service does only once, and returns whether it is done. The answer can be lost although the work was
 * done: then `findOut` asks for it, at once and again when the next attempt is refused because of the first one. It
 * returns nothing when it cannot be found out.
 */
export function sendingOnce<Order>(
  send: (order: Order, handlers: ErrorHandlers) => Promise<RequestResult>,
  findOut: (order: Order) => SagaGenerator<boolean | undefined>,
) {
  let isUncertain = false;
  return function* (order: Order): SagaGenerator<boolean> {
    /** What the client leaves to be said here, once it is certain. */
    let failure: string | undefined = i18nt('net_connect_failed_tips');
    const errorHandler = (status: number, code?: string) => {
      if (status >= 500) failure = i18nt('servicesutils_5');
      else failure = isUncertain && [400, 412].includes(status) ? parseErrorCode(code) : undefined;
      return failure !== undefined;
    };
    const {status} = yield* call(send, order, {errorHandler, fetchErrorHandler: () => true});
    if (!status && failure === undefined) return false;

    const isDone = status || (yield* findOut(order));
    // The service may still be at work.
    isUncertain = !isDone;
    if (!isDone && failure) showToast(failure);
    return isDone === true;
  };
}

/** Whether the account of the temporary token has the password, which is given as its digest. */
export function* hasPassword(password: string) {
  return dataOf(yield* call(passwordCheck, {password, ...silently}));
}
