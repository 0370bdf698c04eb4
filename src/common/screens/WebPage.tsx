import {useRef, useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {isWebAddress} from '@/foundation/text/links';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {WebFrame} from '@/ui/web/WebFrame';
import type {WebFrameProps} from '@/ui/web/webFrameProps';

type WebPageProps = Omit<WebFrameProps, 'onLoadStart' | 'onLoadEnd' | 'onError'> & {
  /**
   * For a web page that has its own header: shown until the web page has loaded, so that the user can always go back.
   */
  header?: ReactNode;
};

/** A web page inside a screen, with a text while it is loading. */
export function WebPage({url, header, ...frame}: WebPageProps) {
  const [isLoading, setLoading] = useState(false);
  const [hasLoaded, setLoaded] = useState(false);
  const hasFailed = useRef(false);

  const endLoad = () => {
    setLoading(false);
    setLoaded(!hasFailed.current);
    hasFailed.current = false;
  };

  return (
    <>
      <WebFrame
        {...frame}
        url={isWebAddress(url) ? url : undefined}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={endLoad}
        onError={() => void (hasFailed.current = true)}
      />
      {header && !hasLoaded && <View style={styles.header}>{header}</View>}
      {isLoading && (
        <View style={styles.loading}>
          <SubText t16 color={ColorPalette.f515561}>
            {i18nt('webviewpage_1')}
          </SubText>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  header: {position: 'absolute', top: 0, left: 0, right: 0},
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
