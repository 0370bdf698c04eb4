/**
 * Shows a web address or a page text inside a screen, and exchanges messages with the page. A page text comes
 * from the service, so its frame has no origin: its scripts cannot reach the application or what it has stored.
 */
import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {hasWebScheme, loadedSecurely, originOf, picturesLoadedSecurely} from '@/foundation/text/links';
import {callScript} from './callScript';
import {readFrameMessage, withBridge} from './frameBridge';
import {Spinner} from './Spinner';
import type {WebFrameHandle, WebFrameProps} from './webFrameProps';

export function WebFrame(props: WebFrameProps) {
  const {ref, url, html, title, scriptAfterLoad, hasSpinner = false, isScrollable = true, style} = props;
  const {onMessage, onLinkPress, onLoadStart, onLoad, onLoadEnd} = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [isFirstLoad, setFirstLoad] = useState(true);

  const isPageText = html !== undefined;
  const address = hasWebScheme(url) ? loadedSecurely(url) : undefined;
  const run = (script: string) => {
    if (isPageText) frame.current?.contentWindow?.postMessage({run: script}, '*');
  };
  const call: WebFrameHandle['call'] = (name, ...values) => {
    if (isPageText) run(callScript(name, ...values));
    else if (address) frame.current?.contentWindow?.postMessage({call: name, values}, originOf(address));
  };
  useImperativeHandle(ref, () => ({run, call}));

  const source = isPageText
    ? {srcDoc: withBridge(picturesLoadedSecurely(html), onLinkPress !== undefined), sandbox: 'allow-scripts'}
    : address && {src: address, sandbox: sandboxOf(address), referrerPolicy: 'no-referrer' as const};
  const loaded = isPageText ? html : address;

  // The handlers of the latest drawing hear the page, without taking the listener off and on each time.
  const handlers = useRef({address, onMessage, onLinkPress, onLoadStart});
  useEffect(() => {
    handlers.current = {address, onMessage, onLinkPress, onLoadStart};
  });

  useEffect(() => {
    if (loaded !== undefined) handlers.current.onLoadStart?.();
  }, [loaded]);

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      const message = readFrameMessage(event, frame.current?.contentWindow);
      if (!message) return;
      const {address, onMessage, onLinkPress} = handlers.current;
      if ('text' in message) onMessage?.(message.text, event.origin === originOf(address));
      else if (hasWebScheme(message.link.url)) onLinkPress?.(message.link);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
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
          // What a frame may do is settled before its first page.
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
 * A page of another address keeps its own storage and may open windows, but cannot send the whole browser window
 * elsewhere. One of the application's own address would reach into it, so it gets no origin either.
 */
const sandboxOf = (url: string) =>
  URL.canParse(url) && new URL(url).origin !== window.location.origin
    ? 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-downloads'
    : 'allow-scripts allow-forms';

const styles = StyleSheet.create({frame: {flex: 1, overflow: 'hidden'}});
