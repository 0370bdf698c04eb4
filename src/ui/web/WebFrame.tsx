import {useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';
import type {ShouldStartLoadRequest, WebViewNavigationEvent} from 'react-native-webview/lib/WebViewTypes';
import {getOrigin, hasHttpScheme, picturesToHttps, toHttps} from '@/foundation/text/links';
import {isAndroid} from '@/theme/screen';
import {buildCallScript} from './buildCallScript';
import {Spinner} from './Spinner';
import type {WebFrameProps} from './webFrameProps';

/**
 * Removes the browser functions for the location, the camera and the microphone, so that no page can make the phone
 * prompt for them. On Android, `plugins/patchWebView.js` also blocks the camera for pages that find another way.
 */
const removeSensorsScript = `['geolocation', 'mediaDevices', 'getUserMedia', 'webkitGetUserMedia'].forEach(function (name) {
  delete Navigator.prototype[name];
}); true;`;

/** Shows a web page or an HTML text inside a screen, and exchanges messages with the page. */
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
  useImperativeHandle(ref, () => ({run, call: (...call) => run(buildCallScript(...call))}), []);

  const isHtmlText = html !== undefined;
  const headers = referer ? {Referer: referer} : undefined;
  const source = isHtmlText
    ? {html: picturesToHttps(html)}
    : hasHttpScheme(url)
      ? {uri: toHttps(url), headers}
      : undefined;

  const address = useRef('');
  const startLoad = ({nativeEvent}: WebViewNavigationEvent) => {
    if (!isMoveWithinPage(nativeEvent, address.current)) onLoadStart?.();
  };

  const endLoad = () => {
    setFirstLoad(false);
    onLoadEnd?.();
    if (scriptAfterLoad) run(scriptAfterLoad);
  };

  /**
   * Returns whether the web view may open an address. Links to other applications go to `onAppLink`, and links in an
   * HTML text to `onLinkPress`.
   */
  const shouldOpen = (request: ShouldStartLoadRequest) => {
    if (/^(about|data|blob):/i.test(request.url) || !request.url) return true;
    if (!hasHttpScheme(request.url)) {
      onAppLink?.(request.url);
      return false;
    }
    if (!isHtmlText || !onLinkPress || request.isTopFrame === false) return true;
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
          injectedJavaScriptBeforeContentLoaded={removeSensorsScript}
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
          onShouldStartLoadWithRequest={shouldOpen}
          onMessage={({nativeEvent}) =>
            onMessage?.(nativeEvent.data, getOrigin(nativeEvent.url) === getOrigin(source.uri))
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
 * Returns whether a reported load start is only a move within the page: on Android a change of the history by the page,
 * on an iPhone a jump to an anchor. Phones report no load end for such a move, so the caller must not wait for one.
 */
function isMoveWithinPage(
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
