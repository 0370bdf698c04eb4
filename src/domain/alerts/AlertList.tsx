/** Rows of alerts, from any plant or of one device. */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {RefreshState} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import emptyAlertList from '@/resources/assets/ic_alert_list_empty.png';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView, type RefreshListViewProps} from '@/ui/lists/RefreshListView';
import {AlertRow} from './AlertRow';
import type {AlertRecord} from './alertService';

type AlertListProps = Omit<RefreshListViewProps<AlertRecord>, 'renderItem' | 'data'> & {
  data: readonly AlertRecord[];
  /** What was asked for. Until it is answered, the rows of the question before stay. */
  question: string | number;
  zone?: string | null;
  isPlaceShown?: boolean;
  isLevelNamed?: boolean;
  keyword?: string;
  onPressAlert: (alert: AlertRecord) => void;
};

export function AlertList({
  data,
  question,
  zone,
  isPlaceShown = true,
  isLevelNamed,
  keyword,
  onPressAlert,
  ...list
}: AlertListProps) {
  const isWaiting = list.refreshState === RefreshState.HeaderRefreshing && data.length === 0;
  const [answered, setAnswered] = useState({question, data});
  const shown = isWaiting ? answered : {question, data};
  if (answered.question !== shown.question || answered.data !== shown.data) setAnswered(shown);

  return (
    <RefreshListView
      {...list}
      // Every question is answered from its first row on.
      key={shown.question}
      data={shown.data}
      renderItem={({item}) => (
        <AlertRow
          alert={item}
          zone={zone}
          isPlaceShown={isPlaceShown}
          isLevelNamed={isLevelNamed}
          keyword={keyword}
          onPress={() => onPressAlert(item)}
        />
      )}
      keyExtractor={({id}) => String(id)}
      refreshable
      emptyDataComponent={
        <EmptyView text={i18nt('alert_list_empty')} imgSource={emptyAlertList} imgStyle={styles.picture} />
      }
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
  picture: {width: scaleSize(100), height: scaleSize(100)},
});
