/** Chooses a time zone or a currency from the list of the service. */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {postBack, type PickerParams} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import type {REQUEST_CURRENCY_LIST, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {useOpenAt} from '@/ui/lists/useOpenAt';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {LightStatusBar} from './LightStatusBar';
import {TickRow} from './TickRow';

/** The present value is a code; the whole entry comes back. */
export type DictionaryPickerScreen = ScreenProps<PickerParams<string>>;

/**
 * Adds to the screen properties what differs between the lists, so that one component can show
 * either of them.
 */
type DictionaryPickerProps = DictionaryPickerScreen & {
  /**
   * Also the name of the field in `state.common`. The types do not tie it to `requestType`, so a
   * caller has to pass a matching pair, such as `currencyList` with `REQUEST_CURRENCY_LIST`.
   */
  list: 'timezoneList' | 'currencyList';
  /** The action that loads the list into the store. */
  requestType: typeof REQUEST_TIMEZONE_LIST | typeof REQUEST_CURRENCY_LIST;
  /**
   * Separators stand only between entries, so the last entry has no line below it unless this is
   * true.
   */
  hasClosingLine?: boolean;
};

export function DictionaryPicker({
  navigation,
  route,
  list,
  requestType,
  hasClosingLine = false,
}: DictionaryPickerProps) {
  const {type, curParams} = route.params;
  const dispatch = useAppDispatch();
  const entries = useAppSelector(state => state.common[list]);
  const {bottom} = useInsets();
  // `curParams` is itself the code here, so it is compared directly with the code of an entry.
  const openAtChoice = useOpenAt(entries, ({code}) => code === curParams);

  // With entries in the store, the page starts in the state that a successful load also ends in.
  // Without them it starts as refreshing, because the first load begins on its own after mounting.
  const [state, setState] = useState<RefreshStateValue>(
    entries?.length ? RefreshState.EmptyData : RefreshState.HeaderRefreshing,
  );
  // Does not set the refreshing state itself: on the first load the initial state already has it,
  // and `reload` sets it before calling. Another caller would have to do the same.
  const load = () => {
    const hasFailed = () => setState(RefreshState.Failure);
    dispatch({
      type: requestType,
      payload: {
        lifecycleFunc: {
          // The callbacks change only the refresh state. The entries themselves reach the page
          // through the selector above.
          onRight: () => setState(RefreshState.EmptyData),
          onWrong: hasFailed,
          onError: hasFailed,
        },
      },
    });
  };
  // Runs when the user pulls the list down. Unlike the load at the start, it sends the request
  // even if the store already has entries.
  const reload = () => {
    setState(RefreshState.HeaderRefreshing);
    load();
  };
  // An effect event sees the current `entries` without making them a dependency. If the effect
  // depended on them, it would run again whenever the list changed, and an empty answer could
  // start another load.
  const loadMissingList = useEffectEvent(() => {
    if (!entries?.length) load();
  });
  // The empty dependency list ties the check to mounting, so a list that is already in the store
  // is shown without a request.
  useEffect(() => loadMissingList(), []);

  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      <RefreshListView
        {...openAtChoice}
        refreshState={state}
        onHeaderRefresh={reload}
        data={entries}
        emptyDataComponent={<EmptyView />}
        keyExtractor={({code}) => code}
        contentContainerStyle={{paddingBottom: bottom}}
        ItemSeparatorComponent={HorizontalSeparator}
        ListFooterComponent={hasClosingLine ? HorizontalSeparator : undefined}
        renderItem={({item}) => (
          <TickRow
            isChosen={item.code === curParams}
            onPress={() => postBack(navigation, {type, curParams: item})}
          >
            {item.displayName}
          </TickRow>
        )}
      />
    </View>
  );
}
