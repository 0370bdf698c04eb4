/** What registration and the recovery of a password do alike. Both keep what is typed in a slice until they end. */
import {askQuietly} from '@/common/effects/askQuietly';
import {offerSlider, type CodeAnswer} from '@/common/verification/codeAnswer';
import {passwordCheck} from '@/domain/parties/services/accountService';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import type {Action} from '@/store/action';
import {call, put} from '@/store/effects/saga';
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

/** Whether the account of the temporary token has the password, which is given as its digest. */
export function* hasPassword(password: string) {
  return yield* call(() => askQuietly(handlers => passwordCheck({password, ...handlers}), false));
}
