/*
 * Maps route names to screens and their header options. Each `import()` sits in a function, which
 * leaves the time of loading to `lazyScreen`, and `then` picks the named export as the component.
 */
import {whiteHeader} from '@/common/navigation/headerStyles';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/** Routes of the screens that can be opened from the "Overview" and "Monitor" tabs. */
export const homeRoutes = {
  AreaPickerPage: {
    screen: lazyScreen(() => import('./AreaPickerPage').then(m => m.AreaPickerPage)),
    // A function, so that the title is translated when the options are requested. A plain object
    // would keep the language in use at module load.
    options: () => ({title: i18nt('index_250_1_2')}),
  },
  OverviewEditPage: {
    screen: lazyScreen(() => import('./overview/OverviewEditPage').then(m => m.OverviewEditPage)),
    // `title` follows the spread and so wins over a title in `whiteHeader`.
    options: () => ({...whiteHeader, title: i18nt('index_250_1_3')}),
  },
  PlantSearchPage: {
    screen: lazyScreen(() => import('./PlantSearchPage').then(m => m.PlantSearchPage)),
    options: {headerShown: false},
  },
  PlantTagsEditMainPage: {
    screen: lazyScreen(() => import('./tags/PlantTagsEditMainPage').then(m => m.PlantTagsEditMainPage)),
    options: () => ({title: i18nt('planttageditmainpage_1')}),
  },
  TagAddMainPage: {
    screen: lazyScreen(() => import('./tags/TagAddMainPage').then(m => m.TagAddMainPage)),
    options: () => ({title: i18nt('tagaddmainpage_1')}),
  },
  MyAttentionPage: {
    screen: lazyScreen(() => import('./MyAttentionPage').then(m => m.MyAttentionPage)),
    options: () => ({title: i18nt('homePage_304_1_3')}),
  },
};
