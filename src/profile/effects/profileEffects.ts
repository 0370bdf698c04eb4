/*
 * Merges the effect handlers of the profile feature into one map from action type to handler; for
 * a duplicate key, the later spread wins.
 */
import {accountCancellationEffects} from './accountCancellationEffects';
import {profileChangeEffects} from './profileChangeEffects';
import {signOutEffects} from './signOutEffects';
import {verificationCodeEffects} from './verificationCodeEffects';
import {versionEffects} from './versionEffects';

export const profileEffects = {
  ...accountCancellationEffects,
  ...profileChangeEffects,
  ...signOutEffects,
  ...verificationCodeEffects,
  ...versionEffects,
};
