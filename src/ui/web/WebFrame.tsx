/** Shows a web address or a page text inside a screen, and exchanges messages with the page. */
import {useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';
import type {ShouldStartLoadRequest, WebViewNavigationEvent} from 'react-native-webview/lib/WebViewTypes';
import {hasWebScheme, loadedSecurely, originOf, picturesLoadedSecurely} from '@/foundation/text/links';
import {isAndroid} from '@/theme/screen';
import {callScript} from './callScript';
import {Spinner} from './Spinner';
import type {WebFrameProps} from './webFrameProps';

/**
 * A page neither sees through the camera nor learns where the phone is: it does not even find them, so nobody is asked.
 * `plugins/closeWebViews.js` sees to those that look behind this on Android.
 */
const withoutSenses = `['geolocation', 'mediaDevices', 'getUserMedia', 'webkitGetUserMedia'].forEach(function (name) {
  delete Navigator.prototype[name];
}); true;`;

export function WebFrame({
  ref,
  url,
  html,
  title,
  onMessage,
  scriptAfterLoad,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onError,
  onLinkPress,
  onAppLink,
  referer,
  isPrivate = false,
  hasSpinner = false,
  isScrollable = true,
  style,
}: WebFrameProps) {
  const view = useRef<WebView>(null);
  const [isFirstLoad, setFirstLoad] = useState(true);
  const run = (script: string) => view.current?.injectJavaScript(`${script}\n;true;`);
  useImperativeHandle(ref, () => ({run, call: (...call) => run(callScript(...call))}), []);

  const isPageText = html !== undefined;
  const headers = referer ? {Referer: referer} : undefined;
  const source = isPageText
    ? {html: picturesLoadedSecurely(html)}
    : hasWebScheme(url)
      ? {uri: loadedSecurely(url), headers}
      : undefined;

  const address = useRef('');
  const startLoad = ({nativeEvent}: WebViewNavigationEvent) => {
    if (!isMoveInside(nativeEvent, address.current)) onLoadStart?.();
  };

  const endLoad = () => {
    setFirstLoad(false);
    onLoadEnd?.();
    if (scriptAfterLoad) run(scriptAfterLoad);
  };

  /** The web view asks before it leaves for another address. */
  const mayLoad = (request: ShouldStartLoadRequest) => {
    if (/^(about|data|blob):/i.test(request.url) || !request.url) return true;
    if (!hasWebScheme(request.url)) {
      onAppLink?.(request.url);
      return false;
    }
    if (!isPageText || !onLinkPress || request.isTopFrame === false) return true;
    onLinkPress({url: request.url, title: request.title});
    return false;
  };

  return (
    <View style={[styles.frame, style]} aria-label={title}>
      {source && (
        <WebView
          ref={view}
          source={source}
          originWhitelist={['*']}
          javaScriptEnabled
          domStorageEnabled
          incognito={isPrivate}
          cacheEnabled={!isPrivate}
          geolocationEnabled={false}
          mediaCapturePermissionGrantType="deny"
          injectedJavaScriptBeforeContentLoaded={withoutSenses}
          injectedJavaScriptBeforeContentLoadedForMainFrameOnly={false}
          saveFormDataDisabled
          scalesPageToFit
          setBuiltInZoomControls={false}
          setSupportMultipleWindows={false}
          automaticallyAdjustContentInsets
          contentInset={{top: 0, left: 0, bottom: 0, right: 0}}
          scrollEnabled={isScrollable}
          bounces={isScrollable}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          onShouldStartLoadWithRequest={mayLoad}
          onMessage={({nativeEvent}) =>
            onMessage?.(nativeEvent.data, originOf(nativeEvent.url) === originOf(source.uri))
          }
          onLoadStart={startLoad}
          onLoad={({nativeEvent}) => {
            address.current = nativeEvent.url;
            onLoad?.();
          }}
          onLoadEnd={endLoad}
          onError={({nativeEvent}) => onError?.(nativeEvent.description)}
          onHttpError={({nativeEvent}) => onError?.(`status ${nativeEvent.statusCode}`)}
          style={styles.page}
        />
      )}
      {source && hasSpinner && isFirstLoad && <Spinner />}
    </View>
  );
}

/**
 * A page that moves inside itself starts no load, though phones report one, and no end would follow: Android when the
 * page changes its own history, an iPhone when it jumps to an anchor.
 */
function isMoveInside(
  {url, loading, navigationType}: WebViewNavigationEvent['nativeEvent'],
  address: string,
) {
  if (isAndroid()) return !loading;
  const [page, anchor] = url.split('#');
  return anchor !== undefined && navigationType !== 'reload' && page === address.split('#')[0];
}

const styles = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden'},
  page: {backgroundColor: 'transparent'},
});
