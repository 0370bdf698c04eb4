import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getOrigin, hasHttpScheme, picturesToHttps, toHttps} from '@/foundation/text/links';
import {buildCallScript} from './buildCallScript';
import {insertBridgeScript, parseFrameMessage} from './frameBridge';
import {Spinner} from './Spinner';
import type {WebFrameHandle, WebFrameProps} from './webFrameProps';

/**
 * Shows a web page or an HTML text in an iframe, and exchanges messages with the page. HTML texts come from the
 * service, so their iframe has no origin: their scripts cannot access the application or its storage.
 */
export function WebFrame(props: WebFrameProps) {
  const {ref, url, html, title, scriptAfterLoad, hasSpinner = false, isScrollable = true, style} = props;
  const {onMessage, onLinkPress, onLoadStart, onLoad, onLoadEnd} = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [isFirstLoad, setFirstLoad] = useState(true);

  const isHtmlText = html !== undefined;
  const address = hasHttpScheme(url) ? toHttps(url) : undefined;
  const run = (script: string) => {
    if (isHtmlText) frame.current?.contentWindow?.postMessage({run: script}, '*');
  };
  const call: WebFrameHandle['call'] = (name, ...values) => {
    if (isHtmlText) run(buildCallScript(name, ...values));
    else if (address) frame.current?.contentWindow?.postMessage({call: name, values}, getOrigin(address));
  };
  useImperativeHandle(ref, () => ({run, call}));

  const source = isHtmlText
    ? {srcDoc: insertBridgeScript(picturesToHttps(html), onLinkPress !== undefined), sandbox: 'allow-scripts'}
    : address && {src: address, sandbox: getSandbox(address), referrerPolicy: 'no-referrer' as const};
  const content = isHtmlText ? html : address;

  const startLoad = useEffectEvent(() => onLoadStart?.());
  useEffect(() => {
    if (content !== undefined) startLoad();
  }, [content]);

  const receive = useEffectEvent((event: MessageEvent) => {
    const message = parseFrameMessage(event, frame.current?.contentWindow);
    if (!message) return;
    if ('text' in message) onMessage?.(message.text, event.origin === getOrigin(address));
    else if (hasHttpScheme(message.link.url)) onLinkPress?.(message.link);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const endLoad = () => {
    setFirstLoad(false);
    onLoad?.();
    onLoadEnd?.();
    if (scriptAfterLoad) run(scriptAfterLoad);
  };

  return (
    <View style={[styles.frame, style]}>
      {source && (
        <iframe
          // A browser applies `sandbox` only when it loads the next page, so a change needs a new iframe.
          key={source.sandbox}
          ref={frame}
          {...(props.isPrivate && {credentialless: ''})}
          {...source}
          title={title}
          allow="camera 'none'; geolocation 'none'; microphone 'none'"
          scrolling={isScrollable ? undefined : 'no'}
          onLoad={endLoad}
          style={{flex: 1, width: '100%', border: 'none'}}
        />
      )}
      {source && hasSpinner && isFirstLoad && <Spinner />}
    </View>
  );
}

/**
 * Returns the sandbox rules for a web page. A page of another origin keeps its own storage and may open windows, but
 * cannot navigate the whole browser window. A page of the same origin could access the application, so it gets no
 * origin.
 */
const getSandbox = (url: string) =>
  URL.canParse(url) && new URL(url).origin !== window.location.origin
    ? 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-downloads'
    : 'allow-scripts allow-forms';

const styles = StyleSheet.create({frame: {flex: 1, overflow: 'hidden'}});
