/**
 * Registers a new account in steps: the verification code, the user and, for a business account, the organisation. The
 * slice `registerInfo` contains the input.
 */
import {
  findAccountError,
  findAccountFormatError,
  type AccountError,
} from '@/account/registration/accountErrors';
import {findUserError, type UserError} from '@/account/registration/findUserError';
import {registerOrganisation, registerUser} from '@/account/registration/registrationRequests';
import * as service from '@/account/services/registrationService';
import type {ResultCallback} from '@/common/effects/results';
import {getAccountIdentifier} from '@/common/forms/accountInput';
import type {LoginUserInfo} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {showToast} from '@/foundation/feedback/toast';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {saveTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import type {Action} from '@/store/action';
import {UPDATE_USER_INFO} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {cancelOn} from '@/store/effects/cancelOn';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {RootState} from '@/store/rootReducer';
import type {FieldError} from '@/ui/useFieldErrors';
import {requestCodeWithOverlay, type CodeRequestPayload} from './accountFormEffects';

type WithErrorCallback<InputError extends FieldError> = {onFieldError?: (error: InputError) => void};

/**
 * Reports an input error in two ways: the page can mark the field through `onFieldError`, if it
 * passed one, and the toast appears in either case.
 */
function showFieldError<InputError extends FieldError>(
  error: InputError,
  {onFieldError}: WithErrorCallback<InputError>,
) {
  onFieldError?.(error);
  showToast(error.message);
}

const selectRegisterInfo = (state: RootState) => state.registerInfo;

/**
 * Trims the account in one place, so that the checks, the request for the code and the later steps
 * use the same address or number. The input in the store keeps its spaces. An unknown country
 * gives an empty prefix, and the number is then sent without one.
 */
const selectAccount = ({registerInfo: {isEmailInput, email, phone}, start}: RootState) => ({
  isEmailInput,
  email: email.trim(),
  phone: phone.trim(),
  phonePrefix: start.countryCodeInfo.phonePrefix ?? '',
});

/**
 * Checks only the format of the account, as there is no code to check yet. Invalid input also
 * reports `false` to the callback, whereas the later steps only show the error.
 */
export function* getRegisterVerCode({payload}: Action<CodeRequestPayload & WithErrorCallback<AccountError>>) {
  const account = yield* select(selectAccount);
  const error = findAccountFormatError(account);
  if (error) {
    showFieldError(error, payload);
    return payload.goNextCallback(false);
  }

  // `requestCodeWithOverlay` supplies the options and reports the result. The identifier is built
  // as in `getRegisterToken`, because the code is only valid for the account to which it was sent.
  yield* requestCodeWithOverlay(payload, options =>
    service.requestRegisterVerCode({
      isEmail: account.isEmailInput,
      account: getAccountIdentifier(account).identifier,
      ...options,
    }),
  );
}

/**
 * Exchanges the verification code for a temporary token, which authorises the next steps. Passes to `goNextCallback`
 * whether the account already exists.
 */
export function* getRegisterToken({
  payload,
}: Action<{goNextCallback?: ResultCallback<{isRegistered: boolean}>} & WithErrorCallback<AccountError>>) {
  const account = yield* select(selectAccount);
  const {verCode} = yield* select(selectRegisterInfo);
  const error = findAccountError(account, verCode);
  if (error) return showFieldError(error, payload);

  // The result has three values: `undefined` if something failed, `false` for a new account, and
  // `true` for an existing account whose organisations were loaded.
  const isRegistered = yield* withLoadingOverlay(true, function* () {
    const {identifier: username, identityType} = getAccountIdentifier(account);
    const {status, data} = yield* call(service.requestToken, {username, verCode, identityType});
    if (!status) return undefined;
    // Saved before the user is requested, because the token authorises the requests from here on.
    yield* call(saveTokenTemp, data);

    const user = yield* call(service.requestUserInfo, {isUserWaiting: true});
    const name = user.status ? yield* saveUser(user.data) : undefined;
    if (name === undefined) return undefined;
    // An empty name means that the user still has to be registered, so there are no organisations
    // to load.
    if (name === '') return false;
    // If the organisations cannot be loaded, the whole step fails, rather than reporting an
    // existing account without its organisation data.
    return (yield* loadRegisterOrgName()) ? true : undefined;
  });
  if (isRegistered === undefined) payload.goNextCallback?.(false);
  else payload.goNextCallback?.(true, {isRegistered});
}

/** Stores the loaded user, and returns the user's name. The name is empty if the account is not registered yet. */
function* saveUser(response: LoginUserInfo): SagaGenerator<string | undefined> {
  // A response without `userInfo` shows a message and returns `undefined`, which callers treat as
  // a failure. This differs from an empty name, which is a valid result.
  const {userInfo, orgUser, organization} = response;
  if (!userInfo) {
    showToast(i18nt('register_tips_4'));
    return undefined;
  }
  const {isEmailInput} = yield* select(selectRegisterInfo);
  const user = {
    name: userInfo.name ?? '',
    email: userInfo.email?.trim() ?? '',
    phone: userInfo.phoneNumber ?? '',
    countryCode: userInfo.countryCode ?? '',
    username: userInfo.username ?? '',
    photo: userInfo.photo?.trim() ?? '',
    roleId: orgUser?.roleId ?? '',
    roleName: orgUser?.roleName ?? '',
    orgId: organization?.id ?? '',
    orgAreaId: organization?.areaId ?? '',
    businessType: organization?.businessType ?? '',
    loginMode: isEmailInput ? 'email' : 'phone',
  };
  // Missing values have been replaced with empty strings, so the store gets no `undefined` fields.
  // `loginMode` follows the kind of account the user entered, not the contents of the response.
  yield* put({type: UPDATE_USER_INFO, payload: user});
  return user.name;
}

/**
 * Returns false if the request fails. An empty list is a success and stores an empty name with the
 * number 0.
 */
function* loadRegisterOrgName(): SagaGenerator<boolean> {
  const {status, data} = yield* call(service.requestOrgList, {isUserWaiting: true});
  if (!status) return false;
  const [first] = data;
  // `??` skips only null and undefined, so an empty first name in `nameList` is kept and does not
  // fall back to `org.name`.
  const orgName = first?.nameList?.[0]?.name ?? first?.org.name ?? '';
  yield* put({type: 'saveRegOrgName', payload: {orgName, orgNum: data.length}});
  return true;
}

/**
 * Registers the user who was verified before. Invalid input shows the first error and sends
 * nothing.
 */
export function* sendRegisterUser({
  payload,
}: Action<{goNextCallback?: ResultCallback} & WithErrorCallback<UserError>>) {
  const entries = yield* select(selectRegisterInfo);
  const error = findUserError(entries);
  if (error) return showFieldError(error, payload);

  // The address and number come from `selectAccount` rather than from `entries`, because only
  // there are they trimmed. The request contains either the address or the number with its prefix,
  // depending on the input mode.
  const {isEmailInput, email, phone, phonePrefix} = yield* select(selectAccount);
  const {name, username, password, regArea} = entries;
  const user = {
    credential: sha256Hex(password),
    userInfo: {
      name,
      username,
      system: ApiConfig.SYSTEM.SYSTEM_NAME,
      regArea,
      ...(isEmailInput ? {email} : {phoneNumber: phone, countryCode: phonePrefix}),
    },
  };
  const isDone = yield* withLoadingOverlay(true, function* () {
    if (!(yield* registerUser({user, passwords: [user.credential]})).status) return false;
    // The user can continue if the new account cannot be loaded, because the service would reject a second attempt.
    const registered = yield* call(service.requestUserInfo, withoutErrorMessages);
    // A failed request counts as done, but a successful response without `userInfo` does not,
    // because `saveUser` then returns `undefined`. An empty name still counts as done.
    return !registered.status || (yield* saveUser(registered.data)) !== undefined;
  });
  payload.goNextCallback?.(isDone);
}

/**
 * Registers the organisation with the keys of the chosen type and category. Only an empty list of
 * names shows a message; without a type, area or category the step ends before any request.
 */
export function* sendRegisterBusiness({payload}: Action<{goNextCallback?: ResultCallback}>) {
  const {businessType, area, businessNameList, businessCategory, orgNum} = yield* select(selectRegisterInfo);
  if (!businessType || !area) return;
  if (!businessNameList?.length) return showToast(i18nt('register_tips_6'));
  if (!businessCategory) return;

  const {status: isDone} = yield* withLoadingOverlay(true, () =>
    registerOrganisation({
      businessType: businessType.key,
      areaId: area.id,
      timezone: area.defaultTimezone,
      businessCategory: businessCategory.key,
      nameList: businessNameList,
      // -1 for a new account, which has no organisations.
      previousCount: Math.max(orgNum, 0),
    }),
  );
  payload.goNextCallback?.(isDone);
}

/**
 * The action that is dispatched when the user leaves the registration. It cancels a pending step, which would otherwise
 * store a token or open the next page.
 */
const RESET_ACTION = 'resetRegInfo';

/**
 * `oneAtATime` protects the steps that create a user or an organisation from a double tap.
 * `cancelOn` covers each step after the request for the code, so a late response has no effect
 * once the user has left.
 */
export const registerEffects = {
  'EFFECT/GET_REG_VER_CODE': getRegisterVerCode,
  'EFFECT/GO_REG_STEP2': cancelOn(RESET_ACTION, getRegisterToken),
  'EFFECT/GO_REG_STEP3': oneAtATime(cancelOn(RESET_ACTION, sendRegisterUser)),
  'EFFECT/GO_REG_STEP4': oneAtATime(cancelOn(RESET_ACTION, sendRegisterBusiness)),
};
