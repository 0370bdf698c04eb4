import type {ScreenProps} from '@/common/navigation/rootStack';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';
import {UnmetConditions} from './UnmetConditions';
import {VerificationForm} from './VerificationForm';

/** Deletes the account after the user has verified it, or lists the conditions that the account does not meet. */
export const LogoutPage = ({
  navigation,
  route: {
    params: {conditionResult},
  },
}: ScreenProps<{conditionResult: LogoutConditionResult}>) =>
  conditionResult.pass === true ? (
    <VerificationForm />
  ) : (
    <UnmetConditions result={conditionResult} navigation={navigation} />
  );
