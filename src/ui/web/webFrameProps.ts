/** What the web-page component takes, on phones and in the browser alike. */
import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebFrameHandle = {
  /** Runs a script in the page, from its first load end on. In a browser only page texts follow. */
  run(script: string): void;
  /**
   * Calls a function of the page, from its first load end on. Without such a function nothing happens. A browser lets
   * nobody into the page of another address: such a page gets the message {call: name, values} and calls it by itself.
   */
  call(name: string, ...values: CallValue[]): void;
};

type CallValue = number | string | null | readonly CallValue[];

export type WebFrameProps = {
  ref?: Ref<WebFrameHandle>;
  /** Loaded only when it begins with http:// or https://. */
  url?: string;
  /** A page text, shown instead of `url`. */
  html?: string;
  /** What screen readers call the page. */
  title?: string;
  /**
   * Gets each text that the page hands to `window.ReactNativeWebView.postMessage`, and whether it comes from where `url`
   * leads. The page may have led on to another place, or hold a frame of one.
   */
  onMessage?: (text: string, isFromUrl: boolean) => void;
  /** Runs after every load end, also after a failed one. */
  scriptAfterLoad?: string;
  onLoadStart?: () => void;
  /** The page has loaded. A browser does not tell whether the address answered with an error. */
  onLoad?: () => void;
  /** A load has ended, well or not. */
  onLoadEnd?: () => void;
  /** Only phones report a failed load. */
  onError?: (description: string) => void;
  /** Takes the links pressed in a page text; without it they open in place of the text. */
  onLinkPress?: (link: {url: string; title: string}) => void;
  /** Takes addresses that only another application can open, such as a payment application's. Phones only. */
  onAppLink?: (url: string) => void;
  /** Sent as the referring address of the first request. Phones only. */
  referer?: string;
  /**
   * For a page that is told who is signed in: nothing that it stores is there for the next account. A browser forgets
   * it only with the application's own page.
   */
  isPrivate?: boolean;
  /** Shows a spinner until the first load has ended. */
  hasSpinner?: boolean;
  /** The page can be scrolled inside the component. */
  isScrollable?: boolean;
  style?: StyleProp<ViewStyle>;
};
