/** Effect handlers for the cards of the overview: loading the selected and available ones, and saving a selection. */
import type {WithCallback} from '@/common/effects/results';
import {
  getPanelCheckedList as requestCheckedPanels,
  getPanelList as requestPanels,
  setPanel as savePanels,
} from '@/domain/parties/services/accountService';
import {findItem} from '@/foundation/enums/items';
import type {Action} from '@/store/action';
import {
  REQUEST_OVERVIEW_CHECKED_PANEL_LIST,
  REQUEST_OVERVIEW_PANEL_LIST,
  SET_OVERVIEW_CHECKED_PANEL_LIST,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {OverviewCard} from '@/store/slices/home';
import {HomeKey} from '@/ui/dialogs/homeKey';
import {requestOverviewPart} from './requestOverviewPart';

/** Loads the selected cards. If the response is empty, the current cards stay. */
export function* getPanelCheckedList() {
  const {status, data} = yield* requestOverviewPart(() => requestCheckedPanels());
  if (!status) return;
  if (data.length === 0) {
    const currentCards = yield* select(state => state.home.customPanel);
    return yield* put({type: 'customPanel', payload: currentCards ?? []});
  }
  const cards = data
    .flatMap<OverviewCard>(panel => {
      const type = findItem(HomeKey, panel.panelId, 'id');
      return type ? {...panel, type} : [];
    })
    .sort((one, other) => one.sort - other.sort)
    .filter(({isChecked}) => Number(isChecked) === 1);
  yield* put({type: 'customPanel', payload: cards});
}

type AvailableCardsRequest = {addedPanelList: OverviewCard[]} & WithCallback<OverviewCard[]>;

/**
 * Loads the cards that the user can still add, and passes them to `goNextCallback`. `addedPanelList` contains the cards
 * that the overview already has.
 */
export function* getPanelList({payload: {addedPanelList, goNextCallback}}: Action<AvailableCardsRequest>) {
  const {status, data} = yield* withLoadingOverlay(true, () => call(requestPanels));
  if (!status) return goNextCallback?.(false);
  const isAdded = (id: number) => findItem(addedPanelList, id, 'panelId') !== undefined;
  const cards = data.flatMap<OverviewCard>(({id}) => {
    const type = findItem(HomeKey, id, 'id');
    return type && !isAdded(id)
      ? {isChecked: 1, layout: null, panelId: id, sort: 1, type, isCheckEnable: true}
      : [];
  });
  goNextCallback?.(true, cards);
}

export function* setPanel({
  payload: {datas, goNextCallback},
}: Action<{datas: OverviewCard[]} & WithCallback>): SagaGenerator<void> {
  const panels = datas.map(({panelId}) => ({panelId: Number(panelId)})).filter(({panelId}) => panelId >= 0);
  const {status = false} = yield* withLoadingOverlay(true, () => call(savePanels, panels));
  // Update the overview now. Otherwise it would show the old cards until it has reloaded them.
  if (status && datas.length > 0) yield* put({type: 'customPanel', payload: datas});
  goNextCallback?.(status);
}

export const overviewCardEffects = {
  [REQUEST_OVERVIEW_CHECKED_PANEL_LIST]: getPanelCheckedList,
  [REQUEST_OVERVIEW_PANEL_LIST]: getPanelList,
  // If two saves ran in parallel, the older one could be stored last.
  [SET_OVERVIEW_CHECKED_PANEL_LIST]: oneAtATime(setPanel),
};
