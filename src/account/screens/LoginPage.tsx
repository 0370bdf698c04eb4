import {useEffect, useEffectEvent} from 'react';
import {Keyboard, StatusBar, StyleSheet, View} from 'react-native';
import {isAreaSelectionRequired} from '@/account/areaSelectors';
import type {PhonePrefixPost} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {SlideVerifyButton} from '@/common/verification/SlideVerifyButton';
import {Constant} from '@/foundation/config/constant';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {type LoginMethod, LoginMethodType} from '@/foundation/enums/app';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {RimlessButton} from '@/ui/widgets/RimlessButton';
import {AreaCodeButton} from './login/AreaCodeButton';
import {dataCenterCorrection} from './login/dataCenterCorrection';
import {LoginField} from './login/LoginField';
import {LoginHeader} from './login/LoginHeader';
import {loginMethods} from './login/loginMethods';
import {LoginTabs} from './login/LoginTabs';
import {PasswordField} from './login/PasswordField';
import {useLoginForm} from './login/useLoginForm';
import {usePhonePrefix} from './login/usePhonePrefix';
import {usePrepareLoginPage} from './login/usePrepareLoginPage';
import {useSignIn} from './login/useSignIn';

/** Users sign in here with an e-mail address, a mobile number or a username. */
export function LoginPage({navigation, route}: ScreenProps<{post?: PhonePrefixPost} | undefined>) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const form = useLoginForm();
  const {loginType, account, password} = form;
  const {prefix, isPrefixKnown, restorePrefix} = usePhonePrefix(route);
  const fieldErrors = useFieldErrors({account, password});
  const {isVerificationRequired, isVerified, ...login} = useSignIn(message =>
    fieldErrors.showErrors({field: 'password', message}),
  );
  usePrepareLoginPage(navigation);

  const method = loginMethods[loginType];
  const isMobile = loginType === LoginMethodType.mobile;
  const canSignIn =
    account !== '' &&
    password.length >= Constant.PASSWROD.LENGTH_MIN &&
    (!isVerificationRequired || isVerified);

  const clearAfterReturn = useEffectEvent((previous?: {page?: string}) => {
    if (previous?.page !== 'LoginChooseBusinessPage') return;
    form.reset();
    login.clearVerification();
  });
  useEffect(() => appEventEmitter.addListener('ACTION/BACK', previous => clearAfterReturn(previous)), []);

  const selectMethod = async (newMethod: LoginMethod) => {
    const hasStoredAccount = await form.selectMethod(newMethod);
    if (hasStoredAccount && newMethod === LoginMethodType.mobile) await restorePrefix();
  };
  /**
   * Lets the user select an area before `action`, if none is selected. `usePrepareLoginPage` also opens the area page,
   * but only when the data centres are loaded.
   */
  const runWithArea = (action: () => void) => {
    if (!isAreaSelectionRequired(store.getState())) return action();
    navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true, onResult: action});
  };
  const signIn = () => {
    if (!method.pattern.test(account.trim())) {
      const message = i18nt(method.formatError);
      fieldErrors.showErrors({field: 'account', message});
      return showToast(message);
    }
    Keyboard.dismiss();
    runWithArea(() =>
      login.signIn({
        loginType,
        username: isMobile ? prefix.phonePrefix + account : account,
        password,
        // The calling code is stored for the next sign-in, unless it is a default that was not used.
        phonePrefix: isMobile || isPrefixKnown ? prefix.phonePrefix : '',
      }),
    );
  };

  const onResultCallback = () => void dispatch(dataCenterCorrection());
  const openPasswordReset = () =>
    navigateByMerge(navigation, 'PasswordAccountVerificationPage', {onResultCallback});

  return (
    <View style={CommonStyles.containerWhite}>
      <StatusBar translucent backgroundColor={ColorPalette.transparent} barStyle="light-content" />
      <KeyboardAwareScroll bounces={false}>
        <LoginHeader
          onOpenArea={() => navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true})}
          onOpenLanguage={() => navigateByMerge(navigation, 'LanguagePage')}
        />
        <LoginTabs selected={loginType} onSelect={selectMethod} />
        {/* Browsers offer to save and fill in accounts only if the fields belong to the same form. */}
        <View role="form" style={styles.form}>
          <LoginField
            title={i18nt(method.title)}
            placeholder={i18nt(method.placeholder)}
            keyboardType={method.keyboardType}
            maxLength={method.maxLength}
            autoComplete="username"
            textContentType="username"
            returnKeyType="next"
            submitBehavior="submit"
            {...fieldErrors.getFieldProps('account')}
            value={account}
            onChangeText={form.changeAccount}
            onSubmitEditing={() => fieldErrors.focus('password')}
            left={
              isMobile && (
                <AreaCodeButton
                  areaCode={`(${prefix.countryName}+${prefix.phonePrefix})`}
                  onClicked={() => navigation.push('PhoneAreaCodeListPage', prefix)}
                />
              )
            }
          />
          <PasswordField
            {...fieldErrors.getFieldProps('password')}
            value={password}
            isFilledIn={form.isPasswordFilledIn}
            returnKeyType="go"
            onChangeText={form.changePassword}
            onSubmitEditing={() => canSignIn && signIn()}
          />
          {isVerificationRequired && (
            <SlideVerifyButton
              checked={isVerified}
              containerStyle={styles.proof}
              onPress={() => void login.verify()}
            />
          )}
          <ActiveButton
            title={i18nt('loginpage_9')}
            isActive={canSignIn}
            onPress={signIn}
            style={styles.signIn}
          />
        </View>
        <View style={styles.others}>
          <RimlessButton
            title={i18nt('loginpage_8')}
            titleStyle={styles.forgotten}
            style={styles.other}
            onPress={() => runWithArea(openPasswordReset)}
          />
          <RimlessButton
            title={i18nt('loginpage_10')}
            titleStyle={styles.register}
            style={styles.other}
            onPress={() => navigateByMerge(navigation, 'RegisterTypePage')}
          />
        </View>
        {Constant.DEMO_ACCOUNT.EMAIL !== '' && (
          <RimlessButton title={i18nt('demo_account')} onPress={() => runWithArea(login.signInToDemo)} />
        )}
        {ApiEnvConfig.IS_NEED_CHANGE_API && (
          <RimlessButton title="切换API" onPress={() => navigation.push('ApiListPage')} />
        )}
      </KeyboardAwareScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  form: {paddingHorizontal: spacing.s24},
  proof: {height: scaleSize(52), marginTop: spacing.s20},
  signIn: {marginTop: spacing.s24},
  others: {flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: spacing.s16},
  other: {flexShrink: 1},
  forgotten: {fontSize: setFontSize(14), color: ColorPalette.f707487},
  register: {fontSize: setFontSize(14), color: ThemePalette.themeColor},
});
