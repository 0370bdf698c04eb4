/** Validation rules for the text fields of accounts and plants. */
export {checkNumber, checkUserName, RegRule} from './regRule';
export {findPasswordError, type PasswordErrorMessages} from './findPasswordError';
export {newAccountPasswordMessages} from './newAccountPasswordMessages';
export {changedPasswordMessages} from './changedPasswordMessages';
export {passwordErrorType, passwordRule, type PasswordErrorType} from './passwordRule';
