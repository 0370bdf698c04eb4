/*
 * Shows a list from `state.common` and sends the tapped entry to the previous screen. If the store
 * has no entries when the page opens, it dispatches the request; pulling the list down always
 * does. The answer arrives in two ways: the entries through the selector, and success or failure
 * through callbacks that set the local refresh state.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {type PickerParams, postBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import type {REQUEST_CURRENCY_LIST, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {useInitialScroll} from '@/ui/lists/useInitialScroll';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {RadioRow} from './RadioRow';
import {ThemedStatusBar} from './ThemedStatusBar';

/** The page is opened with the code of the current entry, and returns the whole selected entry. */
export type ServiceListPageProps = ScreenProps<PickerParams<string>>;

type ServiceListPickerProps = ServiceListPageProps & {
  /**
   * Names the field of `state.common` to show. It has to fit `requestType`, which the types do not
   * check: with a wrong pair, the request would not fill the list on the screen.
   */
  list: 'timezoneList' | 'currencyList';
  /** The action that loads the list into the store. */
  requestType: typeof REQUEST_TIMEZONE_LIST | typeof REQUEST_CURRENCY_LIST;
  /** Draws a line below the last entry. */
  hasLastSeparator?: boolean;
};

/** A list of entries from the service, such as time zones, from which the user selects one. */
export function ServiceListPicker({
  navigation,
  route,
  list,
  requestType,
  hasLastSeparator = false,
}: ServiceListPickerProps) {
  const {type, curParams} = route.params;
  const dispatch = useAppDispatch();
  const entries = useAppSelector(state => state.common[list]);
  const {bottom} = useInsets();
  // Finds the entry whose code equals the route parameter, which is the same comparison that sets
  // the tick in the rows.
  const initialScrollProps = useInitialScroll(entries, ({code}) => code === curParams);

  // Evaluated for the first render only. An empty or missing list starts as refreshing, so that
  // the page does not look finished before the first answer.
  const [state, setState] = useState<RefreshStateValue>(
    entries?.length ? RefreshState.EmptyData : RefreshState.HeaderRefreshing,
  );
  // Leaves the refreshing state to its callers, since the first load already starts in it.
  // `onWrong` and `onError` are treated alike and end in the same failure state.
  const load = () => {
    const showFailure = () => setState(RefreshState.Failure);
    dispatch({
      type: requestType,
      payload: {
        lifecycleFunc: {
          onRight: () => setState(RefreshState.EmptyData),
          onWrong: showFailure,
          onError: showFailure,
        },
      },
    });
  };
  // Sets the state first, so that the list shows the refresh while the request runs and an earlier
  // failure disappears.
  const reload = () => {
    setState(RefreshState.HeaderRefreshing);
    load();
  };
  // Reads the entries at the time of the effect without being a dependency of it. A normal
  // function would have to be listed there and, being new in each render, would run the effect
  // every time.
  const loadMissingList = useEffectEvent(() => {
    if (!entries?.length) load();
  });
  // Runs after mounting only. Later changes of the list, even to an empty one, do not start a
  // request.
  useEffect(() => loadMissingList(), []);

  // The tick follows `curParams` and not a local state, so a tap only posts the entry and does not
  // itself mark the row.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <RefreshListView
        {...initialScrollProps}
        refreshState={state}
        onHeaderRefresh={reload}
        data={entries}
        emptyDataComponent={<EmptyView />}
        keyExtractor={({code}) => code}
        contentContainerStyle={{paddingBottom: bottom}}
        ItemSeparatorComponent={HorizontalSeparator}
        ListFooterComponent={hasLastSeparator ? HorizontalSeparator : undefined}
        renderItem={({item}) => (
          <RadioRow
            isSelected={item.code === curParams}
            onPress={() => postBack(navigation, {type, curParams: item})}
          >
            {item.displayName}
          </RadioRow>
        )}
      />
    </View>
  );
}
