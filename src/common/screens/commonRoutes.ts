/*
 * Maps route names to a function that returns the screen and, for most, to navigation options.
 * Options that depend on the route parameters or the language are functions, so they are evaluated
 * when the navigator asks for them; fixed ones are plain objects. The two developer pages load
 * their code through a dynamic import, while the other screens are imported at the top.
 */
import {themedHeader} from '@/common/navigation/headerStyles';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {BusinessNameEditPage} from './BusinessNameEditPage';
import {CountryListPage} from './CountryListPage';
import {CurrencyListPage} from './CurrencyListPage';
import {GalleryPage} from './GalleryPage';
import {LanguagePage} from './LanguagePage';
import {PhoneAreaCodeListPage} from './PhoneAreaCodeListPage';
import {SingleSelectionListPage} from './SingleSelectionListPage';
import {TimezoneListPage} from './TimezoneListPage';
import {WebviewPage} from './WebviewPage';

/**
 * Parameters can be missing altogether, so each reader falls back to a default.
 */
type Route<Params> = {route: {params?: Readonly<Params | undefined>}};

/**
 * The opener supplies the title as `name`. Without it the header stays empty instead of showing
 * the route name, which React Navigation uses if no title is set.
 */
const titleFromParams = ({route}: Route<{name?: string}>) => ({title: route.params?.name ?? ''});

/**
 * The later object overrides the bottom border colour of the themed header and leaves its other
 * styles alone.
 */
const headerWithLine = [themedHeader.headerStyle, {borderBottomColor: ColorPalette.divideLine}];
const {galleryBgColor} = ColorPalette;
const galleryHeader = [
  themedHeader.headerStyle,
  {backgroundColor: galleryBgColor, borderBottomColor: galleryBgColor},
];
const galleryTitle = {fontSize: setFontSize(18), color: ColorPalette.white};

/** The routes of pages that several features open. */
export const commonRoutes = {
  PhoneAreaCodeListPage: {
    screen: () => PhoneAreaCodeListPage,
    options: () => ({title: i18nt('phoneareacodelistpage_1'), headerStyle: headerWithLine}),
  },
  LanguagePage: {
    screen: () => LanguagePage,
    options: () => ({title: i18nt('languagepage_1')}),
  },
  WebviewPage: {
    screen: () => WebviewPage,
    // Only an explicit `false` hides the header, because `??` replaces just null and undefined.
    options: ({route}: Route<{title?: string; headerShown?: boolean}>) => ({
      title: route.params?.title ?? '',
      headerShown: route.params?.headerShown ?? true,
    }),
  },
  CountryListPage: {
    screen: () => CountryListPage,
    options: titleFromParams,
  },
  SingleSelectionListPage: {
    screen: () => SingleSelectionListPage,
    options: titleFromParams,
  },
  BusinessNameEditPage: {
    screen: () => BusinessNameEditPage,
  },
  GalleryPage: {
    screen: () => GalleryPage,
    options: {headerStyle: galleryHeader, headerTitleStyle: galleryTitle},
  },
  TimezoneListPage: {
    screen: () => TimezoneListPage,
    options: titleFromParams,
  },
  CurrencyListPage: {
    screen: () => CurrencyListPage,
    options: titleFromParams,
  },
  DeveloperPage: {
    screen: lazyScreen(() => import('./developer/DeveloperPage').then(m => m.DeveloperPage)),
    options: {title: 'Developer List Page'},
  },
  ApiListPage: {
    screen: lazyScreen(() => import('./developer/ApiListPage').then(m => m.ApiListPage)),
    options: {title: 'API'},
  },
};
