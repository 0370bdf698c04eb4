/** The cards that a member has chosen for the overview, and their order. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post} from '@/foundation/http/client';

export type CheckedPanel = {panelId: number; sort: number; isChecked: number; layout: unknown};

const PANEL = `${ApiConfig.NGINX.USER}/acc/panel`;

export const getPanelCheckedList = () => post<CheckedPanel[]>(`${PANEL}/checked/list/a`, {});

/** Every card that there is to choose from. */
export const getPanelList = () => post<{id: number}[]>(`${PANEL}/list/a`, {});

export const setPanel = (panels: {panelId: number}[]) =>
  post(
    `${PANEL}/a`,
    panels.map(({panelId}) => ({panelId})),
  );
