import {useEffect, useRef, useState} from 'react';
import {StatusBar, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {WebPage} from '@/common/screens/WebPage';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {useInsets} from '@/ui/useInsets';
import type {WebFrameHandle} from '@/ui/web/webFrameProps';
import {getKnowledgeBaseUrl} from './getKnowledgeBaseUrl';

/** The web page posts its messages to its own window. This script forwards them to the application. */
const forwardMessagesScript =
  'window.postMessage = function (text) { window.ReactNativeWebView.postMessage(text); };';

type KnowledgeParams = {
  /** A script that runs in the page after each load. */
  javaScriptInvocatedAfterLoadEnd?: string;
};

/**
 * Shows the knowledge base, a web page with its own header and navigation. The back button calls the function
 * `canGoBack` of the web page, which either goes back itself or sends a message to close this screen.
 */
export function KnowledgeLibraryPage({navigation, route}: ScreenProps<KnowledgeParams | undefined>) {
  const {javaScriptInvocatedAfterLoadEnd = ''} = route.params ?? {};
  const [url, setUrl] = useState<string>();
  const page = useRef<WebFrameHandle>(null);
  const {top, bottom} = useInsets();

  useEffect(() => void getKnowledgeBaseUrl().then(setUrl), []);
  useBackButtonHandler(navigation, () => page.current?.call('canGoBack'));

  const receive = (text: string, isFromUrl: boolean) => {
    if (isFromUrl && isCloseRequest(text) && navigation.isFocused()) navigation.goBack();
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingTop: top, paddingBottom: bottom}]}>
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <WebPage
        ref={page}
        url={url}
        isPrivate
        scriptAfterLoad={`${javaScriptInvocatedAfterLoadEnd}\n;${forwardMessagesScript}`}
        onMessage={receive}
      />
    </View>
  );
}

/** Returns true for the message that the web page sends if it cannot go back any further. */
function isCloseRequest(text: string): boolean {
  try {
    const {type, payload} = JSON.parse(text);
    return type === 'backPage' && payload?.isCanBack === true;
  } catch {
    return false;
  }
}
