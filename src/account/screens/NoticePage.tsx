/** The formatted text of an announcement. The page reports how high it is, and the dialog makes room for it. */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {openLink} from '@/common/phone/links';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {WebFrame} from '@/ui/web/WebFrame';

/** Stands before the page's own styles, which win. The body holds the margins of its texts, so that they count. */
const looks = `
  body {display: flow-root; margin: 0; color: ${ColorPalette.textContentColor}; font: 14px/1.5 sans-serif}
  body > :first-child {margin-top: 0}
  a {color: ${ThemePalette.themeColor}}
  img {max-width: 100%}`;

/** Fits the page to the width, and measures it once that has changed the lines. */
const fitAndMeasure = `
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, user-scalable=no';
  var looks = document.createElement('style');
  looks.textContent = ${JSON.stringify(looks)};
  document.head.prepend(viewport, looks);
  setTimeout(function () {
    window.ReactNativeWebView.postMessage(JSON.stringify({type: 'setHeight', payload: {
      height: document.documentElement.clientHeight,
      scrollHeight: document.body.scrollHeight
    }}));
  }, 200);`;

type PageMessage = {type?: string; payload?: {height?: number; scrollHeight?: number}} | null;

/** The page is not ours: whatever else it says is nothing. */
function readMessage(text: string): PageMessage {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export function NoticePage({html, title}: {html: string; title?: string}) {
  const [height, setHeight] = useState(0);

  const receive = (text: string) => {
    const message = readMessage(text);
    if (message?.type !== 'setHeight') return;
    const {height: frameHeight, scrollHeight} = message.payload ?? {};
    setHeight(
      now => [scrollHeight, frameHeight].find(asked => Number.isFinite(asked) && asked! > now) ?? now,
    );
  };

  return (
    <WebFrame
      html={html}
      title={title}
      hasSpinner
      scriptAfterLoad={fitAndMeasure}
      onMessage={receive}
      onLinkPress={link => void openLink(link)}
      style={[styles.page, {height: Math.max(height, LEAST_HEIGHT)}]}
    />
  );
}

/** Room for the spinner. */
const LEAST_HEIGHT = scaleSize(48);

const styles = StyleSheet.create({
  page: {
    flexGrow: 0,
    flexShrink: 1,
    flexBasis: 'auto',
    marginHorizontal: spacing.s16,
    // Some Android versions draw a web view in a dialog only when it is not quite opaque.
    opacity: 0.99,
  },
});
