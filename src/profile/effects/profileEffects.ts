/** Everything that the pages of the own area may ask for. */
import {cancellationEffects} from './cancellationEffects';
import {profileChangeEffects} from './profileChangeEffects';
import {verificationCodeEffects} from './verificationCodeEffects';

export const profileEffects = {
  ...cancellationEffects,
  ...profileChangeEffects,
  ...verificationCodeEffects,
};
