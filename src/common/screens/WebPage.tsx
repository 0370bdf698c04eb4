/** A page of the web inside a screen. While it loads, the screen says so. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {isWebAddress} from '@/foundation/text/links';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {WebFrame} from '@/ui/web/WebFrame';
import type {WebFrameProps} from '@/ui/web/webFrameProps';

export function WebPage({url, ...frame}: Omit<WebFrameProps, 'onLoadStart' | 'onLoadEnd'>) {
  const [isLoading, setLoading] = useState(false);
  return (
    <>
      <WebFrame
        {...frame}
        url={isWebAddress(url) ? url : undefined}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
      />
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
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
