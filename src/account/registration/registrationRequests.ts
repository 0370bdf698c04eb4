/**
 * Registers users and organisations. If there is no response, further requests find out whether the registration has
 * succeeded, so that nothing is registered twice.
 */
import {isCurrentPassword} from '@/account/effects/accountFormEffects';
import * as service from '@/account/services/registrationService';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {querySilently} from '@/common/effects/querySilently';
import {UPDATE_REFUSED, updateCreatedRecord} from '@/common/effects/updateCreatedRecord';
import {
  modifyUserName,
  modifyUserPassword,
  modifyUserUsername,
} from '@/domain/parties/services/accountService';
import {call, type SagaGenerator} from '@/store/effects/saga';

type Registration = {
  user: service.NewUser;
  /**
   * SHA-256 hashes of all passwords that were sent. A registered account has one of them, but not always the last one,
   * because the request that changes the password may fail, too.
   */
  passwords: string[];
};

/**
 * Returns true if the user is registered, and undefined if the service does not respond. `next` contains what the user
 * has entered since the first attempt. It is saved to the existing account.
 */
function* checkRegistration(
  sent: Registration,
  next?: Registration,
): SagaGenerator<boolean | typeof UPDATE_REFUSED | undefined> {
  for (const password of sent.passwords) {
    const isCorrect = yield* isCurrentPassword(password);
    if (isCorrect === undefined) return undefined;
    if (isCorrect) return next ? yield* updateRegisteredUser(sent, password, next.user) : true;
  }
  return false;
}

function* updateRegisteredUser(
  {user: {userInfo: registeredInfo}, passwords}: Registration,
  oldPassword: string,
  {credential: newPassword, userInfo: {name, username}}: service.NewUser,
): SagaGenerator<true | typeof UPDATE_REFUSED | undefined> {
  // If the service rejects a name, the user sees the error message and can change the name later.
  if (name !== registeredInfo.name) yield* call(modifyUserName, {name});
  if (username !== registeredInfo.username) yield* call(modifyUserUsername, {username});
  if (newPassword === oldPassword) return true;

  // The password comes last, because changing it may end the session.
  passwords.push(newPassword);
  const change = {oldPassword, newPassword};
  return yield* call(() => updateCreatedRecord(handlers => modifyUserPassword(change, handlers)));
}

export const registerUser = makeIdempotent(
  ({user}: Registration, handlers) => service.sendUserInfo(user, handlers),
  checkRegistration,
  ({user: {userInfo}}) =>
    'email' in userInfo ? userInfo.email : userInfo.countryCode + userInfo.phoneNumber,
);

/**
 * `previousCount` is the number of organisations before the registration. If the user has more of them afterwards, the
 * registration has succeeded.
 */
export const registerOrganisation = makeIdempotent(
  service.registerOrg,
  function* ({previousCount}: service.NewOrganisation & {previousCount: number}) {
    const organisations = yield* call(() => querySilently(service.requestOrgList, []));
    return organisations && organisations.length > previousCount;
  },
  () => 'organisation',
);
