import {deployment} from '@/foundation/config/deployment';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import type {AwscInfo, AwscTipProps} from '@/ui/dialogs/awscTip';

/**
 * A message from the slider page: a passed verification, a failed attempt (`failCode`), or an error of the slider
 * itself (`errorCode`).
 */
export type SliderMessage = Omit<AwscInfo, 'status'> & {
  status?: boolean;
  failCode?: unknown;
  errorCode?: unknown;
};

/** Returns the HTML of the page that shows the slider of the external verification service. */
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
<script src="${escapeAttribute(foreign ? scriptAbroad : script)}"></script>
</head>
<body>
<div id="nc"></div>
<script>
(function () {
  var options = ${toScriptValue(options)};
  function send(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  options.success = function (data) {
    send({
      status: true,
      awscToken: data.token,
      awscSessionId: data.sessionId,
      awscSign: data.sig,
      awscScene: options.scene,
      awscAppKey: options.appkey
    });
  };
  options.fail = function (code) { send({status: false, failCode: code}); };
  options.error = function (code) { send({status: false, errorCode: code}); };
  // The script of the verification service could not be loaded.
  if (typeof AWSC === 'undefined') return send({status: false, errorCode: 'unavailable'});
  AWSC.use('nc', function (state, module) { module.init(options); });
})();
</script>
</body>
</html>`;
}

/** Returns an empty message for an invalid text. It counts as a failed attempt without a reason. */
export function parseSliderMessage(text: string): SliderMessage {
  try {
    return (JSON.parse(text) as SliderMessage | null) ?? {};
  } catch {
    return {};
  }
}

export const isVerificationPassed = (message: SliderMessage | undefined): message is AwscInfo =>
  message?.status === true && message.failCode === undefined && message.errorCode === undefined;

const escapeAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');
/** Escapes "<", so that a value that contains "</script>" does not end the script. */
const toScriptValue = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');
