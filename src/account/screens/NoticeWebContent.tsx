import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {openLink} from '@/common/phone/links';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {WebFrame} from '@/ui/web/WebFrame';

/**
 * Default styles, which the page can override. `flow-root` includes the margins of the texts in the height of the body.
 */
const defaultStyles = `
  body {display: flow-root; margin: 0; color: ${ColorPalette.textContentColor}; font: 14px/1.5 sans-serif}
  body > :first-child {margin-top: 0}
  a {color: ${ThemePalette.themeColor}}
  img {max-width: 100%}`;

/** Fits the page to the width of the dialog. Reports its height after 200 ms, when the new line breaks are in place. */
const fitAndMeasure = `
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, user-scalable=no';
  var looks = document.createElement('style');
  looks.textContent = ${JSON.stringify(defaultStyles)};
  document.head.prepend(viewport, looks);
  setTimeout(function () {
    window.ReactNativeWebView.postMessage(JSON.stringify({type: 'setHeight', payload: {
      height: document.documentElement.clientHeight,
      scrollHeight: document.body.scrollHeight
    }}));
  }, 200);`;

type PageMessage = {type?: string; payload?: {height?: number; scrollHeight?: number}} | null;

/** Returns null for invalid JSON, because scripts in the announcement can send any message. */
function parseMessage(text: string): PageMessage {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Shows the formatted text of an announcement in a web view, whose height increases to that of the text. */
export function NoticeWebContent({html, title}: {html: string; title?: string}) {
  const [height, setHeight] = useState(0);

  const handleMessage = (text: string) => {
    const message = parseMessage(text);
    if (message?.type !== 'setHeight') return;
    const {height: frameHeight, scrollHeight} = message.payload ?? {};
    setHeight(
      currentHeight =>
        [scrollHeight, frameHeight].find(
          newHeight => Number.isFinite(newHeight) && newHeight! > currentHeight,
        ) ?? currentHeight,
    );
  };

  return (
    <WebFrame
      html={html}
      title={title}
      hasSpinner
      scriptAfterLoad={fitAndMeasure}
      onMessage={handleMessage}
      onLinkPress={link => void openLink(link)}
      style={[styles.page, {height: Math.max(height, MIN_HEIGHT)}]}
    />
  );
}

/** Leaves enough space for the loading spinner. */
const MIN_HEIGHT = scaleSize(48);

const styles = StyleSheet.create({
  page: {
    flexGrow: 0,
    flexShrink: 1,
    flexBasis: 'auto',
    marginHorizontal: spacing.s16,
    // Some Android versions do not show a web view in a dialog if it is completely opaque.
    opacity: 0.99,
  },
});
