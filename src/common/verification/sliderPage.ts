/**
 * The page that shows the slider of the outside verification service, and what it tells the application: a
 * passed verification, a failed attempt, or a slider that does not work.
 */
import {deployment} from '@/foundation/config/deployment';
import {WINDOW_WIDTH, scaleSize} from '@/theme/screen';
import type {AwscInfo, AwscTipProps} from '@/ui/dialogs/awscTip';

export type SliderMessage = Omit<AwscInfo, 'status'> & {
  status?: boolean;
  failCode?: unknown;
  errorCode?: unknown;
};

export function createSliderPage({appKey, scene, language, foreign = false}: AwscTipProps): string {
  const {script, scriptAbroad} = deployment.slider;
  const width = String(WINDOW_WIDTH - scaleSize(24));
  const options = {appkey: appKey, scene, renderTo: 'nc', width, language, foreign, fontSize: 16};

  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=0.9, maximum-scale=1.0, user-scalable=no">
<style>body { margin: 0 } #nc { max-width: 100% }</style>
<script src="${inAttribute(foreign ? scriptAbroad : script)}"></script>
</head>
<body>
<div id="nc"></div>
<script>
(function () {
  var options = ${inScript(options)};
  function tell(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  options.success = function (data) {
    tell({
      status: true,
      awscToken: data.token,
      awscSessionId: data.sessionId,
      awscSign: data.sig,
      awscScene: options.scene,
      awscAppKey: options.appkey
    });
  };
  options.fail = function (code) { tell({status: false, failCode: code}); };
  options.error = function (code) { tell({status: false, errorCode: code}); };
  // The service's script did not come.
  if (typeof AWSC === 'undefined') return tell({status: false, errorCode: 'unavailable'});
  AWSC.use('nc', function (state, module) { module.init(options); });
})();
</script>
</body>
</html>`;
}

/** A text that is no message of the page counts as an attempt that failed for no known reason. */
export function readSliderMessage(text: string): SliderMessage {
  try {
    return (JSON.parse(text) as SliderMessage | null) ?? {};
  } catch {
    return {};
  }
}

export const isPassed = (message: SliderMessage | undefined): message is AwscInfo =>
  message?.status === true && message.failCode === undefined && message.errorCode === undefined;

const inAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');
/** A value must not end the script that it stands in. */
const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');
