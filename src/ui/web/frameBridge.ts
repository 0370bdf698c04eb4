/**
 * Lets a page in an iframe send messages by `window.ReactNativeWebView.postMessage`, which the web view of phones
 * provides itself. The bridge also runs the scripts that the application posts as `{run: script}`, but only in an
 * iframe with an HTML text (`about:srcdoc`). At any other address, a foreign website could embed the page and run
 * scripts in it.
 */
export const bridgeScript = `(function () {
  var send = window.parent.postMessage.bind(window.parent);
  window.ReactNativeWebView = {
    postMessage: function (text) { send(String(text), '*'); }
  };
  if (location.href !== 'about:srcdoc') return;
  window.addEventListener('message', function (event) {
    if (event.source === window.parent && event.data && typeof event.data.run === 'string') {
      (0, eval)(event.data.run);
    }
  });
})();`;

/** Posts a pressed link to the application as `{link, title}` instead of opening it. */
const linkReporter = `document.addEventListener('click', function (event) {
  var link = event.target.closest && event.target.closest('a[href]');
  var url = link && link.getAttribute('href');
  if (!url || !/^https?:/i.test(url)) return;
  event.preventDefault();
  window.parent.postMessage({link: url, title: document.title}, '*');
}, true);`;

/**
 * Inserts the bridge before the scripts of the page, but after the doctype, `<html>` and `<head>`, which have to come
 * first.
 */
export function insertBridgeScript(html: string, isLinkReported: boolean): string {
  const opening = /^(\s*<!doctype[^>]*>)?(\s*<html[^>]*>)?(\s*<head(\s[^>]*)?>)?/i.exec(html)?.[0] ?? '';
  const scripts = isLinkReported ? bridgeScript + linkReporter : bridgeScript;
  return `${opening}<script>${scripts}</script>${html.slice(opening.length)}`;
}

export type FrameMessage = {text: string} | {link: {url: string; title: string}};

/** Returns undefined for messages from other windows, and for data of another format. */
export function parseFrameMessage(
  {source, data}: Pick<MessageEvent, 'source' | 'data'>,
  frame: MessageEventSource | null | undefined,
): FrameMessage | undefined {
  if (!frame || source !== frame) return undefined;
  if (typeof data === 'string') return {text: data};
  if (typeof data?.link === 'string') return {link: {url: data.link, title: String(data.title ?? '')}};
  return undefined;
}
