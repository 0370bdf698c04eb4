import {REQUEST_ADD_USER} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {creationKinds} from './creationKinds';
import {NewAccountForm} from './NewAccountForm';
import type {CreationScreen} from './useCreation';

/** Creates an account for an end user, and gives it access to a plant. */
export function CreateUserPage(screen: CreationScreen) {
  const {save, isSaving} = useSave(REQUEST_ADD_USER);
  return (
    <NewAccountForm
      {...screen}
      kind={creationKinds.user}
      isSaving={isSaving}
      onSave={(account, bound, onResult) =>
        save(account, (ok, entityRelId) =>
          onResult(ok, {pageName: 'CreateUserPage', info: {...bound, entityRelId, photo: ''}}),
        )
      }
    />
  );
}
