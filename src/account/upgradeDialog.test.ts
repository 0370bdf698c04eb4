import {Linking} from 'react-native';
import {
  checkIsShowUpgradeDialogWithResponse,
  createUpgradeDialogProps,
  getShownUpgradeIds,
  saveShownUpgradeIds,
} from './upgradeDialog';

const optional = {
  id: 17,
  version: '2.0.0',
  upgradeType: 'NORMAL',
  downloadLink: 'download.example/app',
  appNoticeContentList: [
    {language: 'zh', content: '更新'},
    {language: 'en', content: 'Faster charts.'},
  ],
};
const forced = {...optional, upgradeType: 'FORCE_UPGRADE', appNoticeContentList: []};

afterEach(() => jest.useRealTimers());

test('the dialog for an optional upgrade appears once a day, the one for a forced upgrade every time', async () => {
  jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate'], now: new Date(2024, 4, 7, 23)});
  expect(await checkIsShowUpgradeDialogWithResponse(optional)).toBe(true);
  await saveShownUpgradeIds(17);
  await saveShownUpgradeIds(17);
  expect(await getShownUpgradeIds()).toEqual(['17_2024/05/07']);
  expect(await checkIsShowUpgradeDialogWithResponse(optional)).toBe(false);
  expect(await checkIsShowUpgradeDialogWithResponse(forced)).toBe(true);
  expect(await checkIsShowUpgradeDialogWithResponse({version: '1.0.0'})).toBe(false);

  jest.setSystemTime(new Date(2024, 4, 8, 1));
  expect(await checkIsShowUpgradeDialogWithResponse(optional)).toBe(true);
});

test('the dialog for a forced upgrade has only the download button, and cannot be closed', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const dialog = createUpgradeDialogProps({appNewVersion: forced});
  expect(dialog).toMatchObject({
    title: 'Please update the software',
    content: 'No description yet',
    negativeClick: undefined,
    autoDismissAfterClickActionButton: false,
    canCancelByBackKey: false,
  });
  dialog.positiveClick?.();
  expect(openURL).toHaveBeenCalledWith('https://download.example/app');

  expect(createUpgradeDialogProps({appNewVersion: optional})).toMatchObject({
    content: 'Faster charts.',
    negativeClick: expect.any(Function),
    autoDismissAfterClickActionButton: true,
  });
});
