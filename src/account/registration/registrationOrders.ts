/** Orders that register somebody or his organisation. When no answer comes, the account says what has come of them. */
import {hasPassword} from '@/account/effects/wizard';
import * as service from '@/account/services/registrationService';
import {askQuietly} from '@/common/effects/askQuietly';
import {bringUpToDate, REFUSED} from '@/common/effects/bringUpToDate';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {
  modifyUserName,
  modifyUserPassword,
  modifyUserUsername,
} from '@/domain/parties/services/accountService';
import {call, type SagaGenerator} from '@/store/effects/saga';

type Registration = {
  user: service.NewUser;
  /** Digests, of which the account has one once it is registered: a change to another may stay without an answer, too. */
  passwords: string[];
};

function* findRegistered(
  sent: Registration,
  next?: Registration,
): SagaGenerator<boolean | typeof REFUSED | undefined> {
  for (const password of sent.passwords) {
    const isRight = yield* hasPassword(password);
    if (isRight === undefined) return undefined;
    if (isRight) return next ? yield* correct(sent, password, next.user) : true;
  }
  return false;
}

function* correct(
  {user: {userInfo: known}, passwords}: Registration,
  oldPassword: string,
  {credential: newPassword, userInfo: {name, username}}: service.NewUser,
): SagaGenerator<true | typeof REFUSED | undefined> {
  // Nobody is held up by a name that is refused. He hears why, and can change it later.
  if (name !== known.name) yield* call(modifyUserName, {name});
  if (username !== known.username) yield* call(modifyUserUsername, {username});
  if (newPassword === oldPassword) return true;

  // Last, because it may end the sign-in.
  passwords.push(newPassword);
  const change = {oldPassword, newPassword};
  return yield* call(() => bringUpToDate(handlers => modifyUserPassword(change, handlers)));
}

export const registerUser = sendingOnce(
  ({user}: Registration, handlers) => service.sendUserInfo(user, handlers),
  findRegistered,
  ({user: {userInfo}}) =>
    'email' in userInfo ? userInfo.email : userInfo.countryCode + userInfo.phoneNumber,
);

/** `before` says how many the account had. Nobody registers two with one sign-in. */
export const registerOrganisation = sendingOnce(
  service.registerOrg,
  function* ({before}: service.NewOrganisation & {before: number}) {
    const organisations = yield* call(() => askQuietly(service.requestOrgList, []));
    return organisations && organisations.length > before;
  },
  () => 'organisation',
);
