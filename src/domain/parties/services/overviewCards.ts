/** The cards that a member has chosen for the overview, and their order. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post} from '@/foundation/http/client';
import {listOf} from '@/foundation/http/expectations';

export type CheckedPanel = {panelId: number; sort: number; isChecked: number; layout: unknown};

const PANEL = `${ApiConfig.NGINX.USER}/acc/panel`;

export const getPanelCheckedList = () => post(`${PANEL}/checked/list/a`, {}, {expect: listOf<CheckedPanel>});

/** Every card that there is to choose from. */
export const getPanelList = () => post(`${PANEL}/list/a`, {}, {expect: listOf<{id: number}>});

export const setPanel = (panels: {panelId: number}[]) =>
  post(
    `${PANEL}/a`,
    panels.map(({panelId}) => ({panelId})),
  );
