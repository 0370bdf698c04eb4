/** Shows a page of the web, or a page text, inside the application. */
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isAndroid} from '@/theme/screen';
import {SpokenHeading} from '@/ui/text/SpokenHeading';
import {useInsets} from '@/ui/useInsets';
import {LightStatusBar} from './LightStatusBar';
import {openPaymentApp} from './openPaymentApp';
import {WebPage} from './WebPage';

export type WebviewPageParams = {
  url?: string;
  /** Shown instead of `url`. */
  html?: string;
  title?: string;
  headerShown?: boolean;
  /** The address tells the page who is signed in. */
  isPrivate?: boolean;
  /** A script that runs in the page after each load. */
  javaScriptInvocatedAfterLoadEnd?: string;
  /** The referring address that WeChat Pay asks for on Android. */
  weixinPayHttpReferer?: string;
  statusBarColor?: string;
};

export function WebviewPage({navigation, route}: ScreenProps<WebviewPageParams | undefined>) {
  const {url, html, title, headerShown = true, statusBarColor, ...page} = route.params ?? {};
  const {top, bottom} = useInsets();

  const reportEnd = useEffectEvent(() => appEventEmitter.emit('WebviewPageUnmount', {route}));
  useEffect(() => () => reportEnd(), []);

  const receive = (message: string) => {
    if (message === 'close' && navigation.isFocused()) navigation.goBack();
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingBottom: bottom}]}>
      <LightStatusBar color={statusBarColor} />
      {!headerShown && (
        <View style={{height: top, backgroundColor: statusBarColor ?? ThemePalette.themeColor}} />
      )}
      {!headerShown && title && <SpokenHeading>{title}</SpokenHeading>}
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
