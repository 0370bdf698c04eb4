/*
 * Lists the supported languages with the current one marked, and hands the code of the chosen one
 * to `handleLanguageChange`. `ChoiceList` works with positions in `languages`, so the page
 * translates between these and language codes in both directions.
 */
import {StyleSheet, View} from 'react-native';
import {getCurrentLanguageCode, getSupportedLanguage} from '@/foundation/i18n/i18n';
import {handleLanguageChange} from '@/foundation/platform/application';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {ThemedStatusBar} from './ThemedStatusBar';

/** Lets the user select the language of the application, which then restarts. */
export function LanguagePage() {
  const languages = getSupportedLanguage();
  // Is -1 if the current language is not among the supported ones. The list then gets an empty
  // selection, and no row is marked.
  const current = languages.findIndex(({code}) => code === getCurrentLanguageCode());
  const {bottom} = useInsets();

  // Takes the first selected position. An empty selection gives `undefined` and ends without a
  // change.
  const change = ([index]: number[]) => {
    const language = index === undefined ? undefined : languages[index];
    if (!language) return;
    // Nothing waits for this promise, so a failure has to be caught here; it would otherwise be an
    // unhandled rejection. The page stays open in that case.
    handleLanguageChange({languageCode: language.code}).catch((failure: unknown) =>
      console.error('The language could not be changed.', failure),
    );
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingBottom: bottom}]}>
      <ThemedStatusBar />
      <ChoiceList
        options={languages}
        onEntityToShow={({desc}) => desc}
        selectedOptions={current < 0 ? [] : [current]}
        onSelection={change}
        optionStyle={styles.row}
        itemTextStyle={styles.text}
        highlightStyle={styles.selectedRow}
        renderSeparator={Line}
      />
    </View>
  );
}

/**
 * Defined outside the page, so that the list gets the same function in each render.
 */
const Line = () => (
  <View style={CommonStyles.xMargin}>
    <HorizontalSeparator />
  </View>
);

const styles = StyleSheet.create({
  row: {backgroundColor: ColorPalette.white},
  text: {paddingVertical: scaleSize(10)},
  selectedRow: {backgroundColor: ThemePalette.themeColor10},
});
