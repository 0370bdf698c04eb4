/** Ends the account of who proves to be its owner, or says what still stands in the way. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';
import {UnmetConditions} from './UnmetConditions';
import {VerificationForm} from './VerificationForm';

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
