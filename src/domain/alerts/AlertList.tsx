/*
 * Shows alert records as rows in a refreshable list, with a picture and text when there are none.
 * Callers supply the data and paging through the props of `RefreshListView`; this component builds
 * the rows itself and hands the whole record to `onPressAlert` when one is pressed.
 */
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import emptyAlertList from '@/resources/assets/ic_alert_list_empty.png';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView, type RefreshListViewProps} from '@/ui/lists/RefreshListView';
import {AlertRow} from './AlertRow';
import type {AlertRecord} from './alertService';

type AlertListProps = Omit<RefreshListViewProps<AlertRecord>, 'renderItem'> & {
  zone?: string | null;
  /**
   * True by default here, although `AlertRow` itself defaults to false.
   */
  showsDeviceAndPlant?: boolean;
  showsLevelText?: boolean;
  keyword?: string;
  onPressAlert: (alert: AlertRecord) => void;
};

/** A list of alerts that loads further pages while the user scrolls. */
export function AlertList({
  zone,
  showsDeviceAndPlant = true,
  showsLevelText,
  keyword,
  onPressAlert,
  ...list
}: AlertListProps) {
  // `list` is spread first, so the props set after it, such as `keyExtractor` and `style`, win
  // over those of the caller.
  return (
    <RefreshListView
      {...list}
      renderItem={({item}) => (
        <AlertRow
          alert={item}
          zone={zone}
          showsDeviceAndPlant={showsDeviceAndPlant}
          showsLevelText={showsLevelText}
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
