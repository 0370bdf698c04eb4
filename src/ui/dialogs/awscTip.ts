/**
 * What the dialogs know of the slide verification. Its dialog belongs to the sign-in feature, which stands
 * above them and hands in the function that shows it.
 */

/** The result of a passed verification, by the slider or by reCAPTCHA, as requests send it on. */
export type AwscInfo = {
  status?: true;
  awscToken?: string;
  awscSessionId?: string;
  awscSign?: string;
  awscScene?: string;
  awscAppKey?: string;
  googleSiteKey?: string;
  googleExpectedAction?: string;
  googleResponse?: string;
};

export type AwscTipProps = {
  appKey: string;
  scene: string;
  language: string;
  /** Use the service outside mainland China. */
  foreign?: boolean;
  /** Top edge of the slider's card. */
  contenTop?: number;
  visible?: boolean;
  onSuccess?: (record: AwscInfo) => void;
  onError?: (errorCode?: unknown, failCode?: unknown) => void;
  onClose?: () => void;
  onCancel?: () => void;
};
