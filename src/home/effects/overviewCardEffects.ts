/** Which cards a member has on the overview, which can be added, and the order in which they are kept. */
import type {FromScreen} from '@/common/effects/answer';
import {
  getPanelCheckedList as requestCheckedPanels,
  getPanelList as requestPanels,
  setPanel as savePanels,
} from '@/domain/parties/services/accountService';
import {itemOf} from '@/foundation/enums/items';
import type {Action} from '@/store/action';
import {
  REQUEST_OVERVIEW_CHECKED_PANEL_LIST,
  REQUEST_OVERVIEW_PANEL_LIST,
  SET_OVERVIEW_CHECKED_PANEL_LIST,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {OverviewCard} from '@/store/slices/home';
import {HomeKey} from '@/ui/dialogs/homeKey';
import {askForOverview} from './askForOverview';

/** An empty answer leaves the cards as they are. */
export function* getPanelCheckedList() {
  const {status, data} = yield* askForOverview(() => requestCheckedPanels());
  if (!status) return;
  if (data.length === 0) {
    const shown = yield* select(state => state.home.customPanel);
    return yield* put({type: 'customPanel', payload: shown ?? []});
  }
  const cards = data
    .flatMap<OverviewCard>(panel => {
      const type = itemOf(HomeKey, panel.panelId, 'id');
      return type ? {...panel, type} : [];
    })
    .sort((one, other) => one.sort - other.sort)
    .filter(({isChecked}) => Number(isChecked) === 1);
  yield* put({type: 'customPanel', payload: cards});
}

type CardsToAdd = {addedPanelList: OverviewCard[]} & FromScreen<OverviewCard[]>;

/** Answers with the cards that are not on the list yet. */
export function* getPanelList({payload: {addedPanelList, goNextCallback}}: Action<CardsToAdd>) {
  const {status, data} = yield* withLoading(true, () => call(requestPanels));
  if (!status) return goNextCallback?.(false);
  const isAdded = (id: number) => itemOf(addedPanelList, id, 'panelId') !== undefined;
  const cards = data.flatMap<OverviewCard>(({id}) => {
    const type = itemOf(HomeKey, id, 'id');
    return type && !isAdded(id)
      ? {isChecked: 1, layout: null, panelId: id, sort: 1, type, isCheckEnable: true}
      : [];
  });
  goNextCallback?.(true, cards);
}

export function* setPanel({
  payload: {datas, goNextCallback},
}: Action<{datas: OverviewCard[]} & FromScreen>): SagaGenerator<void> {
  const panels = datas.map(({panelId}) => ({panelId: Number(panelId)})).filter(({panelId}) => panelId >= 0);
  const {status = false} = yield* withLoading(true, () => call(savePanels, panels));
  // The overview shows them at once, and not only when it has loaded them again.
  if (status && datas.length > 0) yield* put({type: 'customPanel', payload: datas});
  goNextCallback?.(status);
}

export const overviewCardEffects = {
  [REQUEST_OVERVIEW_CHECKED_PANEL_LIST]: getPanelCheckedList,
  [REQUEST_OVERVIEW_PANEL_LIST]: getPanelList,
  // The order that was saved last has to stay.
  [SET_OVERVIEW_CHECKED_PANEL_LIST]: saving(setPanel),
};
