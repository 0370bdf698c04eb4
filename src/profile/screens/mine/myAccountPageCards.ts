/*
 * Builds the cards of links for the account page as plain data: each row pairs a title function
 * with an open handler that receives `navigation` on a press. Handlers either navigate to a fixed
 * route or open the manual as a link. The list is put together once, when the module loads, while
 * titles are looked up on each call and so can follow a change of language.
 */
import type {Navigation} from '@/common/navigation/rootStack';
import {openLink} from '@/common/phone/links';
import {Constant} from '@/foundation/config/constant';
import {getManualUrlByLocal} from '@/foundation/config/documents';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {LinkRow} from '@/profile/screens/LinkCard';

/**
 * The union of route names lets the compiler reject a misspelt page. A new link needs its route
 * added here first.
 */
const createOpenHandler =
  (route: 'AccountSecurityPage' | 'LanguagePage' | 'PreferencesPage' | 'AboutPage' | 'DeveloperPage') =>
  (navigation: Navigation) =>
    navigateByMerge(navigation, route);

/**
 * The manual's address depends on the language, so it is read at the press and not when the row is
 * created.
 */
function openManual(navigation: Navigation) {
  const title = i18nt('mine_section_operation_instruction');
  void openLink({url: getManualUrlByLocal(), navigation, title});
}

/** The links on `MyAccountPage`, with one list for each card. */
const cards: LinkRow[][] = [
  [
    {icon: 'zhanghaoyuanquan', title: () => i18nt('AS1'), open: createOpenHandler('AccountSecurityPage')},
    {icon: 'yuyanshezhi', title: () => i18nt('languagepage_1'), open: createOpenHandler('LanguagePage')},
    {icon: 'pianhaoshezhi', title: () => i18nt('me9'), open: createOpenHandler('PreferencesPage')},
  ],
  [
    {
      icon: 'shuoming',
      title: () => i18nt('mine_section_operation_instruction'),
      open: openManual,
      isAvailable: Constant.IS_NEED_OPERATING_MANUAL,
    },
    {icon: 'guanyu', title: () => withAppName('aboutpage_1'), open: createOpenHandler('AboutPage')},
  ],
  [
    {
      icon: 'guanyu',
      title: () => '开发者列表',
      open: createOpenHandler('DeveloperPage'),
      isAvailable: ApiEnvConfig.IS_NEED_CHANGE_API,
    },
  ],
];

/**
 * Drops a card when none of its rows is available; a missing `isAvailable` counts as true. Rows
 * inside a kept card stay in the list with their flag: without the manual, the second card still
 * holds both rows because the about row has no flag.
 */
export const myAccountPageCards = cards.filter(rows => rows.some(({isAvailable = true}) => isAvailable));
