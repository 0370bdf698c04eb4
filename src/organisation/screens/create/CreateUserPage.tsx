/*
 * Uses the shared form without further fields, so the account from the form is sent to the service
 * unchanged. The id that the service returns is added to the data for the page that opened the
 * form.
 */
import {REQUEST_ADD_USER} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {NewAccountForm} from './NewAccountForm';
import {newAccountOptions} from './newAccountOptions';
import type {NewAccountPageProps} from './useAccountCreationNavigation';

/** Creates an account for an end user, and gives it access to a plant. */
export function CreateUserPage(screen: NewAccountPageProps) {
  const {save, isSaving} = useSave(REQUEST_ADD_USER);
  return (
    <NewAccountForm
      {...screen}
      kind={newAccountOptions.user}
      isSaving={isSaving}
      onSave={(account, grantedAccount, onResult) =>
        save(account, (ok, entityRelId) =>
          onResult(ok, {pageName: 'CreateUserPage', info: {...grantedAccount, entityRelId, photo: ''}}),
        )
      }
    />
  );
}
