/**
 * Types of the slider verification, with which users prove that they are human. Its dialog `AwscTip` is in
 * `src/common/`, from which this folder must not import.
 */

/** The result of a successful verification by the slider or by reCAPTCHA. The next request sends it to the service. */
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
  /** Use the verification service for countries outside mainland China. */
  foreign?: boolean;
  /** The distance of the card from the top of the screen, in points. */
  contenTop?: number;
  visible?: boolean;
  onSuccess?: (record: AwscInfo) => void;
  onError?: (errorCode?: unknown, failCode?: unknown) => void;
  onClose?: () => void;
  onCancel?: () => void;
};
