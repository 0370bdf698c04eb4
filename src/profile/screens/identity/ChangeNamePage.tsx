/*
 * Holds a draft of the display name, which starts from the stored one, and lets `NameForm` draw
 * the field and trigger the save. The only check made here is that the name is not empty.
 */
import {useState} from 'react';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {REQUEST_EDIT_USERNAME} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {NameForm} from './NameForm';

/** Changes the name that other users see. `BindUserNamePage` changes the one for signing in. */
export function ChangeNamePage({navigation, route}: ScreenProps) {
  const [name, setName] = useState(useAppSelector(state => state.mine.userInfo.name) ?? '');
  // Easily confused with `REQUEST_EDIT_USER_USERNAME`, which `BindUserNamePage` uses for the name
  // to sign in with.
  const {save, isSaving} = useSave(REQUEST_EDIT_USERNAME);

  return (
    <NameForm
      navigation={navigation}
      title="user83"
      name={name}
      onChange={setName}
      maxLength={Constant.INPUT.TEXT_USER_NAME_LENGTH_MAX}
      error={name === '' ? 'user141' : undefined}
      isSaving={isSaving}
      onSave={() => save({userName: name}, ok => ok && closePage(navigation, route))}
    />
  );
}
