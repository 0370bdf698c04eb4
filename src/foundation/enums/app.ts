/** Languages, sign-in methods, and the states of position requests and of refreshable lists. */

/** The languages of the application, in the order of the language picker. It shows `desc`. */
export const LanguageType = {
  ZH: {type: 1, code: 'zh', desc: '简体中文'},
  EN: {type: 2, code: 'en', desc: 'English'},
  PT: {type: 10, code: 'pt', desc: 'Português'},
  ES: {type: 6, code: 'es', desc: 'Español'},
  NL: {type: 12, code: 'nl', desc: 'Nederlands'},
  PL: {type: 13, code: 'pl', desc: 'Polski'},
  FR: {type: 7, code: 'fr', desc: 'Français'},
  KO: {type: 14, code: 'ko', desc: '한국어'},
  JA: {type: 3, code: 'ja', desc: '日本語'},
  VI: {type: 15, code: 'vi', desc: 'Tiếng Việt'},
  DE: {type: 5, code: 'de', desc: 'Deutsch'},
  SV: {type: 11, code: 'sv', desc: 'Swedish'},
  IT: {type: 8, code: 'it', desc: 'Italiano'},
  SL: {type: 29, code: 'sl', desc: 'Slovenščina'},
  CS: {type: 17, code: 'cs', desc: 'Čeština'},
  CA: {type: 50, code: 'ca', desc: 'Catalan'},
  TR: {type: 22, code: 'tr', desc: 'Türkçe'},
  EL: {type: 23, code: 'el', desc: 'Ελληνικά'},
} as const;

export const LoginMethodType = {
  email: 'email',
  mobile: 'mobile',
  userName: 'userName',
} as const;

/** The states of a search for the position of the phone. If no position is found, the state is `LOCATE_IDLE` again. */
export const LocationStateType = {
  LOCATE_IDLE: 'LOCATE_IDLE',
  LOCATING: 'LOCATING',
  LOCATE_SUCCESS: 'LOCATE_SUCCESS',
  LOCATE_FAILED: 'LOCATE_FAILED',
} as const;

/** The state of a refreshable list as a text, for the store. */
export const RefreshStateType = {
  Idle: 'Idle',
  HeaderRefreshing: 'HeaderRefreshing',
  Loading: 'Loading',
  FooterRefreshing: 'FooterRefreshing',
  NoMoreData: 'NoMoreData',
  Failure: 'Failure',
  EmptyData: 'EmptyData',
} as const;

/** The state of a refreshable list as a number, for the property `refreshState` of `RefreshListView`. */
export const RefreshState = {
  Idle: 0,
  HeaderRefreshing: 1,
  FooterRefreshing: 2,
  NoMoreData: 3,
  Failure: 4,
  EmptyData: 5,
} as const;

export type LoginMethod = keyof typeof LoginMethodType;
export type LocationState = keyof typeof LocationStateType;
export type RefreshStateName = keyof typeof RefreshStateType;
export type RefreshStateValue = (typeof RefreshState)[keyof typeof RefreshState];
