import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isAndroid} from '@/theme/screen';
import {ScreenReaderHeading} from '@/ui/text/ScreenReaderHeading';
import {useInsets} from '@/ui/useInsets';
import {openPaymentApp} from './openPaymentApp';
import {ThemedStatusBar} from './ThemedStatusBar';
import {WebPage} from './WebPage';

export type WebviewPageParams = {
  url?: string;
  /** Shown instead of `url`. */
  html?: string;
  title?: string;
  headerShown?: boolean;
  /**
   * True if the URL contains the token of the user. Cookies and storage of the web page are then not available to the
   * next user.
   */
  isPrivate?: boolean;
  /** A script that runs in the web page after each load. */
  javaScriptInvocatedAfterLoadEnd?: string;
  /** The `Referer` header that WeChat Pay requires on Android. */
  weixinPayHttpReferer?: string;
  statusBarColor?: string;
};

/** Shows a web page or an HTML text inside the application. */
export function WebviewPage({navigation, route}: ScreenProps<WebviewPageParams | undefined>) {
  const {url, html, title, headerShown = true, statusBarColor, ...page} = route.params ?? {};
  const {top, bottom} = useInsets();

  const emitUnmount = useEffectEvent(() => appEventEmitter.emit('WebviewPageUnmount', {route}));
  useEffect(() => () => emitUnmount(), []);

  const receive = (message: string) => {
    if (message === 'close' && navigation.isFocused()) navigation.goBack();
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingBottom: bottom}]}>
      <ThemedStatusBar color={statusBarColor} />
      {!headerShown && (
        <View style={{height: top, backgroundColor: statusBarColor ?? ThemePalette.themeColor}} />
      )}
      {!headerShown && title && <ScreenReaderHeading>{title}</ScreenReaderHeading>}
      <WebPage
        html={html}
        url={url}
        title={title}
        header={!headerShown && <HeaderBar isWhite={statusBarColor === ColorPalette.white} />}
        isPrivate={page.isPrivate}
        scriptAfterLoad={page.javaScriptInvocatedAfterLoadEnd}
        referer={isAndroid() ? page.weixinPayHttpReferer : undefined}
        onMessage={receive}
        onAppLink={openPaymentApp}
      />
    </View>
  );
}
