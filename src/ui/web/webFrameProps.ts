import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebFrameHandle = {
  /** Runs a script in the page, which has to be loaded. In a browser, this works only for `html`. */
  run(script: string): void;
  /**
   * Calls a function of the page, which has to be loaded. Does nothing if the function is missing. A browser cannot run
   * scripts in the page of a `url`: it posts `{call: name, values}` to the page, which has to call the function itself.
   */
  call(name: string, ...values: CallValue[]): void;
};

type CallValue = number | string | null | readonly CallValue[];

export type WebFrameProps = {
  ref?: Ref<WebFrameHandle>;
  /** Ignored unless it begins with `http://` or `https://`. */
  url?: string;
  /** An HTML text, shown instead of `url`. */
  html?: string;
  /** The name of the page for screen readers. */
  title?: string;
  /**
   * Receives each text that the page passes to `window.ReactNativeWebView.postMessage`. `isFromUrl` is false if the
   * sender has another origin than `url`: the user may have followed a link, or the page may contain an iframe.
   */
  onMessage?: (text: string, isFromUrl: boolean) => void;
  /** Runs after each load, even if the load has failed. */
  scriptAfterLoad?: string;
  onLoadStart?: () => void;
  /** Called when the page has loaded. In a browser, also for error pages. */
  onLoad?: () => void;
  /** Called after each load, successful or not. */
  onLoadEnd?: () => void;
  /** Called when a load fails. Phones only. */
  onError?: (description: string) => void;
  /** Receives the links that the user presses in `html`. Without this handler, a link opens in place of the text. */
  onLinkPress?: (link: {url: string; title: string}) => void;
  /** Receives addresses that only another application can open, such as one for payments. Phones only. */
  onAppLink?: (url: string) => void;
  /** The `Referer` header of the first request. Phones only. */
  referer?: string;
  /**
   * Set this if the page shows data of the signed-in account. Its cookies and storage are then deleted, so that the
   * next account cannot use them. In a browser, this happens only when the user closes or reloads the application.
   */
  isPrivate?: boolean;
  /** Shows a spinner until the first load has ended. */
  hasSpinner?: boolean;
  /** Whether the user can scroll the page. The default is true. */
  isScrollable?: boolean;
  style?: StyleProp<ViewStyle>;
};
