import {StepForm} from '@/common/forms/StepForm';
import {PictureHeading} from '@/common/forms/PictureHeading';
import type {Navigation} from '@/common/navigation/rootStack';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import accountKept from '@/resources/assets/icon_account_kept.png';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {ConditionList} from './ConditionList';
import {cancellationConditions} from './cancellationConditions';

type UnmetConditionsProps = {result: LogoutConditionResult; navigation: Navigation};

/** Explains why the account cannot be deleted, by listing the conditions that it does not meet. */
export const UnmetConditions = ({result, navigation}: UnmetConditionsProps) => (
  <StepForm
    nextTitle={i18nt('relogin_tips_3')}
    onNext={() => navigateByMerge(navigation, 'AccountSecurityPage')}
  >
    <PictureHeading
      picture={accountKept}
      title={i18nt('logout_account_failed_title')}
      text={i18nt('logout_account_failed_reason_tip')}
    />
    <DividingLine />
    <ConditionList conditions={cancellationConditions.filter(({isUnmet}) => isUnmet(result))} />
  </StepForm>
);
