/** Shows a page of the web, or a page text, inside the application. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {isWebAddress} from '@/foundation/text/links';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isAndroid} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {WebFrame} from '@/ui/web/WebFrame';
import {LightStatusBar} from './LightStatusBar';
import {openPaymentApp} from './openPaymentApp';

export type WebviewPageParams = {
  url?: string;
  /** Shown instead of `url`. */
  html?: string;
  title?: string;
  headerShown?: boolean;
  /** A script that runs in the page after each load. */
  javaScriptInvocatedAfterLoadEnd?: string;
  /** The referring address that WeChat Pay asks for on Android. */
  weixinPayHttpReferer?: string;
  statusBarColor?: string;
};

export function WebviewPage({navigation, route}: ScreenProps<WebviewPageParams | undefined>) {
  const {url, html, title, headerShown = true, statusBarColor, ...page} = route.params ?? {};
  const [isLoading, setLoading] = useState(false);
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
      <WebFrame
        html={html}
        url={isWebAddress(url) ? url : undefined}
        title={title}
        scriptAfterLoad={page.javaScriptInvocatedAfterLoadEnd}
        referer={isAndroid() ? page.weixinPayHttpReferer : undefined}
        onMessage={receive}
        onAppLink={openPaymentApp}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
      />
      {isLoading && (
        <View style={styles.loading}>
          <SubText t16 color={ColorPalette.f515561}>
            {i18nt('webviewpage_1')}
          </SubText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
