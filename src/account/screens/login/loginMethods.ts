/** The ways to identify an account on the sign-in page, with the texts and rules of the account field. */
import type {MessageKey} from '@/catalogue';
import {RegRule} from '@/common/rules';
import {Constant} from '@/foundation/config/constant';
import {type LoginMethod, LoginMethodType} from '@/foundation/enums/app';

type LoginMethodEntry = {
  title: MessageKey;
  placeholder: MessageKey;
  pattern: RegExp;
  /** Shown when the account does not match the pattern. */
  formatError: MessageKey;
  maxLength: number;
  keyboardType?: 'phone-pad';
};

export const loginMethods: Record<LoginMethod, LoginMethodEntry> = {
  email: {
    title: 'loginpage_1',
    placeholder: 'login_input_email',
    pattern: RegRule.emailRegx,
    formatError: 'login_tips_1',
    maxLength: Constant.ACCOUNT_EMAIL_MAX_LENGTH,
  },
  mobile: {
    title: 'loginpage_2',
    placeholder: 'login_input_phone',
    pattern: RegRule.mobileRegx,
    formatError: 'login_tips_2',
    maxLength: Constant.ACCOUNT_MOBILE_MAX_LENGTH,
    keyboardType: 'phone-pad',
  },
  userName: {
    title: 'loginpage_3',
    placeholder: 'login_input_username',
    pattern: RegRule.userName,
    formatError: 'login_tips_3',
    maxLength: Constant.ACCOUNT_USERNAME_MAX_LENGTH,
  },
};

const {email, mobile, userName} = LoginMethodType;

/** The methods of this build, in the order of the tabs. */
export const availableLoginMethods: readonly LoginMethod[] = Constant.IS_NEED_PHONE
  ? [email, mobile, userName]
  : [email, userName];
