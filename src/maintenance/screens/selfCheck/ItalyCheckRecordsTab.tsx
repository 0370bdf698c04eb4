/*
 * Shows the self-check records as a refreshable list with a status filter above it. The tab holds
 * no state: the page passes in what `useSelfCheckRecords` returns, so the filter outlives a change
 * of tab. A choice in the menu goes out through `selectStatus`, and the new status comes back as a
 * prop. A tap on a successful record hands it to `onOpen`, and the page does the navigation.
 */
import {StyleSheet, View} from 'react-native';
import {showActionSheet} from '@/common/phone/actionSheet';
import {i18nt} from '@/foundation/i18n/i18n';
import {
  parseSelfCheckStatus,
  SelfCheckStatus,
  selfCheckStatuses,
  type SelfCheckStatusItem,
} from '@/maintenance/selfCheckStatus';
import {formatCheckTime} from '@/maintenance/selfCheckTexts';
import type {SelfCheckRecord} from '@/maintenance/services/selfCheckService';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SelectBarButton} from '@/ui/dialogs/SelectBar';
import {Icon} from '@/ui/icons/Icon';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {useSelfCheckRecords} from './useSelfCheckRecords';

/**
 * Derived from the hook, so the page can spread the hook's whole result into the tab. That
 * includes members the tab does not use, such as `restart`.
 */
type ItalyCheckRecordsTabProps = ReturnType<typeof useSelfCheckRecords> & {
  onOpen: (record: SelfCheckRecord) => void;
};

/** The list of all self-checks. The result of a self-check can be opened if it was successful. */
export const ItalyCheckRecordsTab = ({list, status, selectStatus, onOpen}: ItalyCheckRecordsTabProps) => (
  <>
    <StatusBar status={status} onChange={selectStatus} />
    <RefreshListView
      {...list}
      renderItem={({item}) => <RecordRow record={item} onOpen={() => onOpen(item)} />}
      keyExtractor={({id}) => String(id)}
      refreshable
      emptyDataComponent={<EmptyView bgColor={ColorPalette.transparent} />}
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  </>
);

type StatusBarProps = {status: SelfCheckStatusItem; onChange: (status: SelfCheckStatusItem) => void};

function StatusBar({status, onChange}: StatusBarProps) {
  // The entry without a status must stay last. This way the index of each other entry in the menu
  // is also its index in `selfCheckStatuses`.
  const openMenu = () =>
    showActionSheet({
      options: [...selfCheckStatuses.map(({title}) => ({desc: i18nt(title)})), {desc: i18nt('exit_app_3')}],
      onItemClicked: index => {
        // With four statuses, for example, the indexes 0 to 3 choose one of them, while 4 is the
        // last entry and gives undefined, which leaves the filter as it is.
        const chosen = selfCheckStatuses[index];
        if (chosen) onChange(chosen);
      },
    });
  return <SelectBarButton title={i18nt(status.title)} onPress={openMenu} />;
}

function RecordRow({record, onOpen}: {record: SelfCheckRecord; onOpen: () => void}) {
  const status = parseSelfCheckStatus(record.checkStatus);
  // Compares object identity, so it relies on `parseSelfCheckStatus` returning the shared
  // `SelfCheckStatus` object and not a copy of it.
  const hasResult = status === SelfCheckStatus.SUCCESS;
  // `hasResult` controls both the tap and the arrow, so a row without a result does not look as if
  // it could be opened.
  return (
    <SubTouchableOpacity disabled={!hasResult} onPress={onOpen} style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <SubText t15 bold style={styles.number}>
            {record.deviceSn}
          </SubText>
          <Icon name={status.icon} label={i18nt(status.title)} size={scaleSize(16)} color={status.color} />
        </View>
        <SubText t12 shouldShowPlaceholder color={ColorPalette.f808289} style={styles.number}>
          {formatCheckTime(record.createTime)}
        </SubText>
      </View>
      {hasResult && <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f808289} />}
    </SubTouchableOpacity>
  );
}

/**
 * `tabular-nums` gives all digits the same width, so numbers and times line up from row to row.
 * `flexShrink` in `number` makes a long serial number give way to the status icon beside it.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {rowGap: spacing.s8, paddingTop: spacing.s8, paddingHorizontal: spacing.s8},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, rowGap: spacing.s4},
  title: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  number: {flexShrink: 1, fontVariant: ['tabular-nums']},
});
