/** Requests for the cards that an organisation's member sees on the overview, and for their order. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post} from '@/foundation/http/client';
import {expectList} from '@/foundation/http/expectations';

export type CheckedPanel = {panelId: number; sort: number; isChecked: number; layout: unknown};

const PANEL = `${ApiConfig.NGINX.USER}/acc/panel`;

export const getPanelCheckedList = () =>
  post(`${PANEL}/checked/list/a`, {}, {expect: expectList<CheckedPanel>});

/** Returns all cards that can be added to the overview. */
export const getPanelList = () => post(`${PANEL}/list/a`, {}, {expect: expectList<{id: number}>});

export const setPanel = (panels: {panelId: number}[]) =>
  post(
    `${PANEL}/a`,
    panels.map(({panelId}) => ({panelId})),
  );
