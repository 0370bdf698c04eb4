/*
 * Edits a draft of the username and leaves the field and the save button to `NameForm`. The error
 * is worked out on each render, but the form shows it only when the user saves, and then does not
 * call `onSave`. After a successful save the page closes.
 */
import {useState} from 'react';
import type {MessageKey} from '@/catalogue';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkUserName} from '@/common/rules';
import {Constant} from '@/foundation/config/constant';
import {useBindOrChangeTitle} from '@/profile/screens/useBindOrChangeTitle';
import {REQUEST_EDIT_USER_USERNAME} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {NameForm} from './NameForm';

/** Changes the username, or adds one. Users can sign in with it instead of their e-mail address or mobile number. */
export function BindUserNamePage({navigation, route}: ScreenProps) {
  // A missing username becomes an empty string, so the text field has a defined value from the
  // start.
  const current = useAppSelector(state => state.mine.userInfo.username) ?? '';
  // The stored name only seeds the draft; a later change in the store does not overwrite what the
  // user is typing.
  const [username, setUsername] = useState(current);
  const {save, isSaving} = useSave(REQUEST_EDIT_USER_USERNAME);
  useBindOrChangeTitle(navigation, current, {change: 'change_nickname', bind: 'bind_username'});

  return (
    <NameForm
      navigation={navigation}
      title="loginpage_6"
      name={username}
      onChange={setUsername}
      maxLength={Constant.INPUT.TEXT_USER_USERNAME_LENGTH_MAX}
      error={findUsernameError(username.trim())}
      isSaving={isSaving}
      onSave={() => save({username}, ok => ok && closePage(navigation, route))}
    />
  );
}

function findUsernameError(username: string): MessageKey | undefined {
  // Tested before the general rule, so an empty field gets its own message instead of the one for
  // a malformed username.
  if (username === '') return 'user148';
  return checkUserName(username) ? undefined : 'errorutils_21';
}
