/*
 * Checks the person's details in a fixed order, name, username, then both passwords, and returns
 * only the first error with its form field. The password rules come from the shared check, whose
 * result is adapted to the field names of this form.
 */
import {checkUserName, findPasswordError, newAccountPasswordMessages} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RegisterInfoState} from '@/store/slices/registerInfo';
import type {FieldError} from '@/ui/useFieldErrors';

type Field = 'name' | 'username' | 'password' | 'passwordAagin';
export type UserError = FieldError<Field>;

/** Returns the first error in the name, the username and the password of a new user. */
export function findUserError({
  name,
  username,
  password,
  passwordAagin,
}: Pick<RegisterInfoState, Field>): UserError | undefined {
  if (!name) return {field: 'name', message: i18nt('register_tips_17')};
  // The username is optional: an empty one skips the check.
  if (username && !checkUserName(username)) return {field: 'username', message: i18nt('register_tips_18')};
  const error = findPasswordError(password, passwordAagin, newAccountPasswordMessages);
  // The new field overrides the one from the spread; without an error, undefined is passed on.
  return error && {...error, field: error.field === 'password' ? 'password' : 'passwordAagin'};
}
