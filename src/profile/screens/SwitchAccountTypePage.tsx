/** Changes between the personal view and those of the user's organisations. */
import {Fragment, useEffect, useEffectEvent, useState} from 'react';
import {ScrollView} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {getAccessToken} from '@/foundation/storage/tokens';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  EVENT_ACCOUNT_CHANGED,
  REQUEST_LOGIN4_SWITCH,
  REQUEST_USER_INFO,
  REQUEST_USER_ORGLIST,
} from '@/store/actionTypes';
import type {EffectActions} from '@/store/action';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {OrgListEntry} from '@/store/slices/mine';
import {CommonStyles} from '@/theme/commonStyles';
import {useInsets} from '@/ui/useInsets';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {ViewRow} from './switch/ViewRow';

export function SwitchAccountTypePage({navigation, route}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {userInfo, organization, orgList} = useAppSelector(state => state.mine);
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const {bottom} = useInsets();
  // A change of view empties the store first; the list stays until the new view is open.
  const [listBefore, setListBefore] = useState<OrgListEntry[]>([]);
  const entries = orgList.length > 0 ? orgList : listBefore;

  const load = useEffectEvent(() => {
    dispatch({type: REQUEST_USER_INFO, payload: {}});
    dispatch({type: REQUEST_USER_ORGLIST, payload: {}});
  });
  const leave = useEffectEvent(({status}: {status: boolean}) => {
    if (status) closePage(navigation, route);
  });
  useEffect(() => {
    load();
    return appEventEmitter.addListener(EVENT_ACCOUNT_CHANGED, change => leave(change));
  }, []);

  /** Without an organisation to the personal view. */
  const change = async (entry: OrgListEntry | null) => {
    setListBefore(entries);
    // Nothing is allowed until the rights in the new view are known.
    dispatch({type: CLEAR_PERMISSION_ROLE_INFO});
    const payload: EffectActions[typeof REQUEST_LOGIN4_SWITCH] = {
      org: entry,
      org_id: entry?.org.id ?? 0,
      record_flag: ApiConfig.OAUTH.RECORD_FLAG_DEFAULT,
      access_token: (await getAccessToken()) ?? '',
      isChange: true,
    };
    dispatch({type: REQUEST_LOGIN4_SWITCH, payload});
  };

  return (
    <ScrollView style={CommonStyles.containerWhite} contentContainerStyle={{paddingBottom: bottom}}>
      <LightStatusBar />
      {entries.map(entry => (
        <Fragment key={entry.org.id}>
          <ViewRow
            title={entry.org.name}
            picture={entry.org.logo}
            defaultPicture={require('@/resources/assets/ic_view_business.png')}
            isChosen={isBusiness && organization.id === entry.org.id}
            onChoose={() => change(entry)}
          />
          <DividingLine style={CommonStyles.xMargin} />
        </Fragment>
      ))}
      <ViewRow
        title={i18nt('minepage_9')}
        picture={userInfo.photo ?? ''}
        defaultPicture={require('@/resources/assets/ic_view_personal.png')}
        isChosen={!isBusiness}
        onChoose={() => change(null)}
      />
    </ScrollView>
  );
}
