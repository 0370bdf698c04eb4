/** Makes an account for an end user and opens a plant to it. */
import {REQUEST_ADD_USER} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {creationKinds} from './creationKinds';
import {NewAccountForm} from './NewAccountForm';
import type {CreationScreen} from './useCreation';

export function CreateUserPage(screen: CreationScreen) {
  const {save, isSaving} = useSave(REQUEST_ADD_USER);
  return (
    <NewAccountForm
      {...screen}
      kind={creationKinds.user}
      isSaving={isSaving}
      onSave={(account, bound, end) =>
        save(account, (ok, entityRelId) =>
          end(ok, {pageName: 'CreateUserPage', info: {...bound, entityRelId, photo: ''}}),
        )
      }
    />
  );
}
