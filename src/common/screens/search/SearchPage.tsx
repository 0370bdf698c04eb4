import {Fragment, type ReactNode, useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {showToast} from '@/foundation/feedback/toast';
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {SearchBar} from '@/ui/widgets/SearchBar';
import {SearchHistory} from './SearchHistory';
import {useSearchHistory} from './useSearchHistory';

type SearchPageProps = {
  /**
   * The storage key of the earlier keywords. Use a key of `Storage` whose name ends in `SEARCH_HISTORY`, because only
   * these are deleted when the user signs out.
   */
  historyKey: string;
  /** Also shown as a message if the user searches without a keyword. */
  placeholder: string;
  /** Shows a white header with dark text, instead of white text on the theme colour. */
  isWhite?: boolean;
  /** Renders the results. They are mounted again for each search, so that a list begins with its first page. */
  children: (keyword: string) => ReactNode;
};

const NO_SEARCH = {keyword: '', count: 0};

/** A page with a search bar in its header. Shows the earlier keywords until the user searches. */
export function SearchPage({historyKey, placeholder, isWhite, children}: SearchPageProps) {
  const [search, setSearch] = useState(NO_SEARCH);
  const history = useSearchHistory(historyKey);

  const startSearch = (keyword: string) => {
    Keyboard.dismiss();
    if (keyword.trim() === '') {
      showToast(placeholder);
      return;
    }
    setSearch(({count}) => ({keyword, count: count + 1}));
    history.record(keyword);
  };

  const buttonStyle = !isWhite && styles.whiteText;
  return (
    <View style={CommonStyles.container}>
      <HeaderBar title={i18nt('plantsearchpage_2')} ignoresBackTo isWhite={isWhite}>
        <SearchBar
          searchKey={search.keyword}
          placeholder={placeholder}
          rightText={i18nt('plantsearchpage_2')}
          autoCapitalize={checkCurrentLanguageIsChinese() ? 'none' : 'sentences'}
          onSearch={startSearch}
          onClear={() => setSearch(({count}) => ({keyword: '', count}))}
          containerStyle={styles.bar}
          inputContainerStyle={isWhite && styles.grayField}
          searchButtonStyle={buttonStyle}
          cancelButtonStyle={buttonStyle}
        />
      </HeaderBar>
      {search.keyword === '' ? (
        <SearchHistory keywords={history.keywords} onSearch={startSearch} onClear={history.clear} />
      ) : (
        <Fragment key={search.count}>{children(search.keyword)}</Fragment>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {paddingLeft: 0},
  grayField: {backgroundColor: ColorPalette.backgroundColor},
  whiteText: {color: ColorPalette.white},
});
