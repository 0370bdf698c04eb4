/**
 * Everything that follows the first page. It is read, and in a browser fetched, while the launch picture
 * shows or the user reads what to agree to; so nothing that the start needs may import it.
 */
import {ForgotPasswordPages} from '@/account/screens/ForgotPasswordPages';
import {LoginPages} from '@/account/screens/LoginPages';
import {RegisterPages} from '@/account/screens/RegisterPages';
import {CommonPages} from '@/common/screens/CommonPages';
import {MainStackScreens} from './MainStackScreens';

export {findFirstHomeTab} from '@/home/screens/homeTabs';
export {AppDialogs} from './AppDialogs';

export const FurtherScreens = () => (
  <>
    {LoginPages()}
    {RegisterPages()}
    {ForgotPasswordPages()}
    {MainStackScreens()}
    {CommonPages()}
  </>
);
