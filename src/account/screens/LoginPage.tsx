/** Where one signs in: by e-mail, mobile number or user name. */
import {useEffect, useEffectEvent} from 'react';
import {Keyboard, StatusBar, StyleSheet, View} from 'react-native';
import {isAreaMissing} from '@/account/area';
import type {PhonePrefixPost} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {SlideVerifyButton} from '@/common/verification/SlideVerifyButton';
import {Constant} from '@/foundation/config/constant';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {LoginMethodType, type LoginMethod} from '@/foundation/enums/app';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useRefusal} from '@/ui/useRefusal';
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
import {useLoginStart} from './login/useLoginStart';
import {usePhonePrefix} from './login/usePhonePrefix';
import {useSignIn} from './login/useSignIn';

export function LoginPage({navigation, route}: ScreenProps<{post?: PhonePrefixPost} | undefined>) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const form = useLoginForm();
  const {loginType, account, password} = form;
  const {prefix, isPrefixKnown, restorePrefix} = usePhonePrefix(route);
  const refusal = useRefusal({account, password});
  const {isProofNeeded, isProven, ...login} = useSignIn(message =>
    refusal.refuse({field: 'password', message}),
  );
  useLoginStart(navigation);

  const method = loginMethods[loginType];
  const isMobile = loginType === LoginMethodType.mobile;
  const isReady =
    account !== '' && password.length >= Constant.PASSWROD.LENGTH_MIN && (!isProofNeeded || isProven);

  const startAnew = useEffectEvent((left?: {page?: string}) => {
    if (left?.page !== 'LoginChooseBusinessPage') return;
    form.reset();
    login.forgetProof();
  });
  useEffect(() => appEventEmitter.addListener('ACTION/BACK', left => startAnew(left)), []);

  const chooseMethod = async (chosen: LoginMethod) => {
    const isRefilled = await form.chooseMethod(chosen);
    if (isRefilled && chosen === LoginMethodType.mobile) await restorePrefix();
  };
  /** The service may not have said yet that there is something to choose. */
  const withArea = (goOn: () => void) => {
    if (!isAreaMissing(store.getState())) return goOn();
    navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true, onResult: goOn});
  };
  const signIn = () => {
    if (!method.pattern.test(account.trim())) {
      const message = i18nt(method.formatError);
      refusal.refuse({field: 'account', message});
      return showToast(message);
    }
    Keyboard.dismiss();
    withArea(() =>
      login.signIn({
        loginType,
        username: isMobile ? prefix.phonePrefix + account : account,
        password,
        // Remembered with another kind of account, a mere guess would be taken for a choice the next time.
        phonePrefix: isMobile || isPrefixKnown ? prefix.phonePrefix : '',
      }),
    );
  };

  const onResultCallback = () => void dispatch(dataCenterCorrection());
  const recover = () => navigateByMerge(navigation, 'PasswordAccountVerificationPage', {onResultCallback});

  return (
    <View style={CommonStyles.containerWhite}>
      <StatusBar translucent backgroundColor={ColorPalette.transparent} barStyle="light-content" />
      <KeyboardAwareScroll bounces={false}>
        <LoginHeader
          onOpenArea={() => navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true})}
          onOpenLanguage={() => navigateByMerge(navigation, 'LanguagePage')}
        />
        <LoginTabs chosen={loginType} onChoose={chooseMethod} />
        {/* Browsers offer to keep and to fill in what stands together in a form. */}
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
            {...refusal.of('account')}
            value={account}
            onChangeText={form.changeAccount}
            onSubmitEditing={() => refusal.focus('password')}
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
            {...refusal.of('password')}
            value={password}
            isFilledIn={form.isPasswordFilledIn}
            returnKeyType="go"
            onChangeText={form.changePassword}
            onSubmitEditing={() => isReady && signIn()}
          />
          {isProofNeeded && (
            <SlideVerifyButton
              checked={isProven}
              containerStyle={styles.proof}
              onPress={() => void login.verify()}
            />
          )}
          <ActiveButton
            title={i18nt('loginpage_9')}
            isActive={isReady}
            onPress={signIn}
            style={styles.signIn}
          />
        </View>
        <View style={styles.others}>
          <RimlessButton
            title={i18nt('loginpage_8')}
            titleStyle={styles.forgotten}
            style={styles.other}
            onPress={() => withArea(recover)}
          />
          <RimlessButton
            title={i18nt('loginpage_10')}
            titleStyle={styles.register}
            style={styles.other}
            onPress={() => navigateByMerge(navigation, 'RegisterTypePage')}
          />
        </View>
        {Constant.DEMO_ACCOUNT.EMAIL !== '' && (
          <RimlessButton title={i18nt('demo_account')} onPress={() => withArea(login.signInToDemo)} />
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
