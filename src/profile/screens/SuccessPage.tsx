/*
 * Fills a general success page with the texts from the route parameters. `optionType` alone
 * decides the picture and the destination: after an e-mail the button returns to the export page,
 * otherwise it opens the sign-in page.
 */
import {SuccessMessagePage} from '@/common/forms/SuccessMessagePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {openLoginPage} from '@/profile/clearLocalSession';
import {OptionType} from '@/profile/optionType';
import accountCancelled from '@/resources/assets/icon_account_cancelled.png';
import mailSent from '@/resources/assets/icon_mail_sent.png';

type SuccessPageParams = {
  title: string;
  content: string;
  btnText: string;
  /**
   * Resolves to `1 | 2`. A new entry in `OptionType` would be accepted here, but treated like a
   * deleted account until it has its own case.
   */
  optionType: (typeof OptionType)[keyof typeof OptionType];
};

/**
 * Confirms an action that cannot be undone. The user can leave the page only with its button, and the phone's back
 * button does nothing.
 */
export function SuccessPage({navigation, route}: ScreenProps<SuccessPageParams>) {
  const {title, content, btnText, optionType} = route.params;
  const isMail = optionType === OptionType.SendEmail;
  useBackButtonHandler(navigation, () => {});

  return (
    <SuccessMessagePage
      picture={isMail ? mailSent : accountCancelled}
      title={title}
      text={content}
      buttonTitle={btnText}
      onPress={() => (isMail ? navigateByMerge(navigation, 'UserInfoExportPage') : openLoginPage())}
    />
  );
}
