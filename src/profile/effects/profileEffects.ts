import {cancellationEffects} from './cancellationEffects';
import {profileChangeEffects} from './profileChangeEffects';
import {signOutEffects} from './signOutEffects';
import {verificationCodeEffects} from './verificationCodeEffects';
import {versionEffects} from './versionEffects';

export const profileEffects = {
  ...cancellationEffects,
  ...profileChangeEffects,
  ...signOutEffects,
  ...verificationCodeEffects,
  ...versionEffects,
};
