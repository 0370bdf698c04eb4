/** The knowledge base, a web page with its own header. It alone knows whether going back leads out of it. */
import {useEffect, useRef, useState} from 'react';
import {StatusBar, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButton} from '@/common/navigation/useBackButton';
import {WebPage} from '@/common/screens/WebPage';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {useInsets} from '@/ui/useInsets';
import type {WebFrameHandle} from '@/ui/web/webFrameProps';
import {findKnowledgeAddress} from './knowledgeAddress';

/** The page speaks to its own window, where nobody would hear it. */
const sendMessagesHere =
  'window.postMessage = function (text) { window.ReactNativeWebView.postMessage(text); };';

type KnowledgeParams = {
  /** A script that runs in the page after each load. */
  javaScriptInvocatedAfterLoadEnd?: string;
};

export function KnowledgeLibraryPage({navigation, route}: ScreenProps<KnowledgeParams | undefined>) {
  const {javaScriptInvocatedAfterLoadEnd = ''} = route.params ?? {};
  const [url, setUrl] = useState<string>();
  const page = useRef<WebFrameHandle>(null);
  const {top, bottom} = useInsets();

  useEffect(() => void findKnowledgeAddress().then(setUrl), []);
  useBackButton(navigation, () => page.current?.call('canGoBack'));

  const receive = (text: string, isFromUrl: boolean) => {
    if (isFromUrl && isWayOut(text) && navigation.isFocused()) navigation.goBack();
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingTop: top, paddingBottom: bottom}]}>
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <WebPage
        ref={page}
        url={url}
        isPrivate
        scriptAfterLoad={`${javaScriptInvocatedAfterLoadEnd}\n;${sendMessagesHere}`}
        onMessage={receive}
      />
    </View>
  );
}

/** The page says so when it was asked to go back and has nowhere to go itself. */
function isWayOut(text: string): boolean {
  try {
    const {type, payload} = JSON.parse(text);
    return type === 'backPage' && payload?.isCanBack === true;
  } catch {
    return false;
  }
}
