/** What registration and the recovery of a password do alike. Both keep what is typed in a slice until they end. */
import {offerSlider, type CodeAnswer} from '@/common/verification/codeAnswer';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import type {Action} from '@/store/action';
import type {EffectHandler} from '@/store/effects/bindings';
import {call, put, race, take} from '@/store/effects/saga';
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
 * A step whose answer opens the next page, so nothing but a success may be answered. Who leaves the wizard
 * (`left` is the action that empties it) ends the step as well: it stores no token and opens no page any more.
 */
export const step = (left: SliceActionType, work: EffectHandler): EffectHandler =>
  function* (action) {
    try {
      yield* race([call(work, action), take(left)]);
    } catch (failure) {
      console.error(`"${action.type}" could not be completed.`, failure);
    }
  };
