/** What must be right about the person before an account is opened. */
import {checkUserName, findPasswordFault, firstPasswordWords} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RegisterInfoState} from '@/store/slices/registerInfo';
import type {Fault} from '@/ui/useRefusal';

/**
 * These are the keys of the form state, so a fault can be shown at the field it names.
 */
type Field = 'name' | 'username' | 'password' | 'passwordAagin';
export type UserFault = Fault<Field>;

/** The first one. */
export function findUserFault({
  name,
  username,
  password,
  passwordAagin,
}: Pick<RegisterInfoState, Field>): UserFault | undefined {
  if (!name) return {field: 'name', message: i18nt('register_tips_17')};
  // An empty username is accepted, since only a typed one is checked.
  if (username && !checkUserName(username)) return {field: 'username', message: i18nt('register_tips_18')};
  const fault = findPasswordFault(password, passwordAagin, firstPasswordWords);
  // Any password fault that is not about the first entry is assigned to the repetition.
  return fault && {...fault, field: fault.field === 'password' ? 'password' : 'passwordAagin'};
}
