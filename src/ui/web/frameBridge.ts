/**
 * How a page in a frame of the browser talks to the application. On phones the web view itself gives every page
 * `window.ReactNativeWebView.postMessage` and can run scripts in it; in a browser only the page can do that.
 * Page texts that the application frames get this script. Anywhere else, where a stranger might frame the page, it
 * runs nothing.
 *
 * The page posts texts as they are, and a pressed link as {link, title}. The application posts {run: script}.
 */
export const frameBridge = `(function () {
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

/** Reports a pressed link instead of following it. */
const linkReporter = `document.addEventListener('click', function (event) {
  var link = event.target.closest && event.target.closest('a[href]');
  var url = link && link.getAttribute('href');
  if (!url || !/^https?:/i.test(url)) return;
  event.preventDefault();
  window.parent.postMessage({link: url, title: document.title}, '*');
}, true);`;

/** The page text with the bridge in front of its own scripts, and behind what has to stand first. */
export function withBridge(html: string, isLinkReported: boolean): string {
  const opening = /^(\s*<!doctype[^>]*>)?(\s*<html[^>]*>)?(\s*<head(\s[^>]*)?>)?/i.exec(html)?.[0] ?? '';
  const scripts = isLinkReported ? frameBridge + linkReporter : frameBridge;
  return `${opening}<script>${scripts}</script>${html.slice(opening.length)}`;
}

export type FrameMessage = {text: string} | {link: {url: string; title: string}};

/** What a message event says, or nothing when it comes from elsewhere than the frame or says something else. */
export function readFrameMessage(
  {source, data}: Pick<MessageEvent, 'source' | 'data'>,
  frame: MessageEventSource | null | undefined,
): FrameMessage | undefined {
  if (!frame || source !== frame) return undefined;
  if (typeof data === 'string') return {text: data};
  if (typeof data?.link === 'string') return {link: {url: data.link, title: String(data.title ?? '')}};
  return undefined;
}
