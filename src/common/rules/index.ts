/** Validation rules for the text fields of accounts and plants. */
export {checkNumber, checkUserName, RegRule} from './regRule';
export {findPasswordFault, type NewPasswordWords} from './newPassword';
export {firstPasswordWords} from './firstPasswordWords';
export {changedPasswordWords} from './changedPasswordWords';
export {passwordErrorType, passwordRule, type PasswordErrorType} from './passwordRule';
