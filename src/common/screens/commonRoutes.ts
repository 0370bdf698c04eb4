/** Pages that several features open: pickers, the language, the web, pictures, and the testers' pages. */
import {themedHeader} from '@/common/navigation/headerStyles';
import {RootStack, screen} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {BusinessNameEditPage} from './BusinessNameEditPage';
import {CountryListPage} from './CountryListPage';
import {CurrencyListPage} from './CurrencyListPage';
import {ApiListPage} from './developer/ApiListPage';
import {DeveloperPage} from './developer/DeveloperPage';
import {GalleryPage} from './GalleryPage';
import {LanguagePage} from './LanguagePage';
import {PhoneAreaCodeListPage} from './PhoneAreaCodeListPage';
import {SingleSelectionListPage} from './SingleSelectionListPage';
import {betweenWords, TwoLineTitle} from './TwoLineTitle';
import {TimezoneListPage} from './TimezoneListPage';
import {WebviewPage} from './WebviewPage';

type Route<Params> = {route: {params?: Readonly<Params | undefined>}};

/** The opener says what is chosen. */
const titledByOpener = ({route}: Route<{name?: string}>) => ({title: route.params?.name ?? ''});

export const CommonPages = () => (
  <RootStack.Group screenOptions={themedHeader}>
    <RootStack.Screen
      name="PhoneAreaCodeListPage"
      getComponent={screen(() => PhoneAreaCodeListPage)}
      options={() => ({title: i18nt('phoneareacodelistpage_1'), headerStyle: headerWithLine})}
    />
    <RootStack.Screen
      name="LanguagePage"
      getComponent={screen(() => LanguagePage)}
      options={() => ({title: i18nt('languagepage_1')})}
    />
    <RootStack.Screen
      name="WebviewPage"
      getComponent={screen(() => WebviewPage)}
      options={({route}: Route<{title?: string; headerShown?: boolean}>) => ({
        title: route.params?.title ?? '',
        headerShown: route.params?.headerShown ?? true,
      })}
    />
    <RootStack.Screen
      name="CountryListPage"
      getComponent={screen(() => CountryListPage)}
      options={titledByOpener}
    />
    <RootStack.Screen
      name="SingleSelectionListPage"
      getComponent={screen(() => SingleSelectionListPage)}
      options={titledByOpener}
    />
    <RootStack.Screen
      name="BusinessNameEditPage"
      getComponent={screen(() => BusinessNameEditPage)}
      options={{headerTitle: TwoLineTitle, headerTitleContainerStyle: betweenWords}}
    />
    <RootStack.Screen
      name="GalleryPage"
      getComponent={screen(() => GalleryPage)}
      options={{headerStyle: galleryHeader, headerTitleStyle: galleryTitle}}
    />
    <RootStack.Screen
      name="TimezoneListPage"
      getComponent={screen(() => TimezoneListPage)}
      options={titledByOpener}
    />
    <RootStack.Screen
      name="CurrencyListPage"
      getComponent={screen(() => CurrencyListPage)}
      options={titledByOpener}
    />
    <RootStack.Screen
      name="DeveloperPage"
      getComponent={screen(() => DeveloperPage)}
      options={{title: 'Developer List Page'}}
    />
    <RootStack.Screen name="ApiListPage" getComponent={screen(() => ApiListPage)} options={{title: 'API'}} />
  </RootStack.Group>
);

const headerWithLine = [themedHeader.headerStyle, {borderBottomColor: ColorPalette.divideLine}];
const {galleryBgColor} = ColorPalette;
const galleryHeader = [
  themedHeader.headerStyle,
  {backgroundColor: galleryBgColor, borderBottomColor: galleryBgColor},
];
const galleryTitle = {fontSize: setFontSize(18), color: ColorPalette.white};
