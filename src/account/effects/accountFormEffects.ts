/** Effect handlers that the registration and the password reset share. Each of them has its own slice for the input. */
import {querySilently} from '@/common/effects/querySilently';
import {type CodeCallback, createCodeErrorHandler} from '@/common/verification/codeCallback';
import {passwordCheck} from '@/domain/parties/services/accountService';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import type {Action} from '@/store/action';
import {call, put} from '@/store/effects/saga';
import type {AppAction, SliceActionType, SlicePayload} from '@/store/rootReducer';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

/**
 * Creates a handler that stores one field of its payload by dispatching `type`. It ignores texts that are longer than
 * `maxLength`.
 */
export const createFieldHandler = <Field extends string, Type extends SliceActionType>(
  field: Field,
  type: Type,
  maxLength = Infinity,
) =>
  function* ({payload}: {payload: Record<Field, SlicePayload<Type>>}) {
    const value = payload[field];
    if (typeof value === 'string' && value.length > maxLength) return;
    yield* put({type, payload: value} as AppAction);
  };

/**
 * Creates a handler that changes between e-mail address and mobile number, and clears the newly selected one. `prefix`
 * is the beginning of the action types of the slice.
 */
export const createInputModeHandler = (prefix: 'saveReg' | 'savePwd') =>
  function* ({payload: {isEmailInput}}: Action<{isEmailInput: boolean}>) {
    yield* put({type: `${prefix}InputMode`, payload: isEmailInput});
    yield* put({type: `${prefix}VerCode`, payload: ''});
    yield* put({type: isEmailInput ? `${prefix}Email` : `${prefix}Phone`, payload: ''});
    yield* put({type: `${prefix}GetVerCodeBtnState`, payload: false});
  };

export type CodeRequestPayload = {goNextCallback: CodeCallback; awscInfo?: AwscInfo};

export function* requestCodeWithOverlay(
  {goNextCallback, awscInfo}: CodeRequestPayload,
  request: (options: {awscInfo?: AwscInfo; errorHandler: ErrorHandler}) => Promise<RequestResult>,
) {
  LoadingManager.showLoading();
  try {
    const options = {awscInfo, errorHandler: createCodeErrorHandler(goNextCallback)};
    const {status = false, data} = yield* call(request, options);
    goNextCallback(status, data);
  } finally {
    // Hide the overlay without the usual delay. Otherwise it would cover the slider verification.
    LoadingManager.dismissLoadingNow();
  }
}

/** Checks the password of the account to which the temporary token belongs. Expects the SHA-256 hash. */
export function* isCurrentPassword(password: string) {
  return yield* call(() => querySilently(handlers => passwordCheck({password, ...handlers}), false));
}
