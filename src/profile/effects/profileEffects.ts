/** Everything that the pages of the own area may ask for. */
import {cancellationEffects} from './cancellationEffects';
import {profileChangeEffects} from './profileChangeEffects';
import {verificationCodeEffects} from './verificationCodeEffects';
import {versionEffects} from './versionEffects';

export const profileEffects = {
  ...cancellationEffects,
  ...profileChangeEffects,
  ...verificationCodeEffects,
  ...versionEffects,
};
