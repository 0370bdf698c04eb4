/** What the user can open from the own corner: one list for each card. */
import type {Navigation} from '@/common/navigation/rootStack';
import {openLink} from '@/common/phone/links';
import {Constant} from '@/foundation/config/constant';
import {getManualUrlByLocal} from '@/foundation/config/documents';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {IconName} from '@/ui/icons/Icon';

/**
 * `title` is a function so that the text is looked up at the time of the call. A plain string
 * would keep the language that was active when this module loaded.
 */
export type MineRow = {
  icon: IconName;
  title: () => string;
  open: (navigation: Navigation) => void;
  /** Left out where the installation does without it. */
  isOffered?: boolean;
};

/**
 * Takes the route first and returns the handler, so a row can be declared before any `navigation`
 * object exists.
 */
const opening = (route: 'LanguagePage' | 'DeveloperPage') => (navigation: Navigation) =>
  navigateByMerge(navigation, route);

/**
 * Title and address are both read at the press, so they match the language of that moment. `void`
 * drops the promise, as nothing waits for it.
 */
function openManual(navigation: Navigation) {
  const title = i18nt('mine_section_operation_instruction');
  void openLink({url: getManualUrlByLocal(), navigation, title});
}

const cards: MineRow[][] = [
  [{icon: 'yuyanshezhi', title: () => i18nt('languagepage_1'), open: opening('LanguagePage')}],
  [
    {
      icon: 'shuoming',
      title: () => i18nt('mine_section_operation_instruction'),
      open: openManual,
      isOffered: Constant.IS_NEED_OPERATING_MANUAL,
    },
  ],
  [
    {
      icon: 'guanyu',
      title: () => '开发者列表',
      open: opening('DeveloperPage'),
      isOffered: ApiEnvConfig.IS_NEED_CHANGE_API,
    },
  ],
];

/**
 * Runs once, when the module loads. A missing `isOffered` counts as true. Rows go first and empty
 * cards second: with the manual off, its card becomes `[]` and is then dropped, so no blank card
 * is left.
 */
export const mineCards = cards
  .map(rows => rows.filter(({isOffered = true}) => isOffered))
  .filter(rows => rows.length > 0);
