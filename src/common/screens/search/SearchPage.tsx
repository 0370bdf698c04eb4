/** A page that searches: a search bar in its header and, until there is a keyword, the earlier searches below. */
import {Fragment, useState, type ReactNode} from 'react';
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
  /** One of the keys of `Storage` that end in `SEARCH_HISTORY`. */
  historyKey: string;
  /** Says what to type, also to somebody who searches for nothing. */
  placeholder: string;
  /** Dark on white instead of white on the theme colour. */
  isWhite?: boolean;
  /** Draws what is found. Each search draws it afresh, so a list in it begins at its first page. */
  children: (keyword: string) => ReactNode;
};

const NO_SEARCH = {keyword: '', count: 0};

export function SearchPage({historyKey, placeholder, isWhite, children}: SearchPageProps) {
  const [search, setSearch] = useState(NO_SEARCH);
  const history = useSearchHistory(historyKey);

  const find = (keyword: string) => {
    Keyboard.dismiss();
    if (keyword.trim() === '') {
      showToast(placeholder);
      return;
    }
    setSearch(({count}) => ({keyword, count: count + 1}));
    history.record(keyword);
  };

  const buttonStyle = !isWhite && styles.onTheme;
  return (
    <View style={CommonStyles.container}>
      <HeaderBar title={i18nt('plantsearchpage_2')} isOneStep isWhite={isWhite}>
        <SearchBar
          searchKey={search.keyword}
          placeholder={placeholder}
          rightText={i18nt('plantsearchpage_2')}
          autoCapitalize={checkCurrentLanguageIsChinese() ? 'none' : 'sentences'}
          onSearch={find}
          onClear={() => setSearch(({count}) => ({keyword: '', count}))}
          containerStyle={styles.bar}
          inputContainerStyle={isWhite && styles.grayField}
          searchButtonStyle={buttonStyle}
          cancelButtonStyle={buttonStyle}
        />
      </HeaderBar>
      {search.keyword === '' ? (
        <SearchHistory keywords={history.keywords} onSearch={find} onClear={history.clear} />
      ) : (
        <Fragment key={search.count}>{children(search.keyword)}</Fragment>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {paddingLeft: 0},
  grayField: {backgroundColor: ColorPalette.backgroundColor},
  onTheme: {color: ColorPalette.white},
});
