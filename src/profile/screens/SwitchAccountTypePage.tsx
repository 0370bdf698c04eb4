/*
 * Lists the user's organisations and the personal view, and switches to the one that is tapped. On
 * opening, the page requests the organisations and the user, while the rows are drawn from the
 * store. A tap clears the old permissions, reads the access token and then dispatches the switch.
 * The outcome comes back as an application event and not through the dispatch, and the page closes
 * only if that event reports success.
 */
import {Fragment, useEffect, useEffectEvent} from 'react';
import {ScrollView} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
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
import {useQuery} from '@/store/useQuery';
import type {OrgListEntry} from '@/store/slices/mine';
import {CommonStyles} from '@/theme/commonStyles';
import {TapShield} from '@/ui/feedback/TapShield';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';
import {RetryButton} from '@/ui/lists/RefreshListView';
import {useInsets} from '@/ui/useInsets';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {AccountViewRow} from './switch/AccountViewRow';

/** Lets the user switch between the personal view and the organisation views. */
export function SwitchAccountTypePage({navigation, route}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {userInfo, organization, orgList} = useAppSelector(state => state.mine);
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const {bottom} = useInsets();
  const organisations = useQuery(REQUEST_USER_ORGLIST, {});

  // After a failed switch the page stays open, so the user can choose again. As an effect event,
  // it uses the current `navigation` and `route` without a new subscription for each render.
  const closeAfterSwitch = useEffectEvent(({status}: {status: boolean}) => {
    if (status) closePage(navigation, route);
  });
  useEffect(() => {
    dispatch({type: REQUEST_USER_INFO, payload: {}});
    // Whatever `addListener` returns becomes the cleanup of the effect, so it has to be a function
    // that ends the subscription.
    return appEventEmitter.addListener(EVENT_ACCOUNT_CHANGED, result => closeAfterSwitch(result));
  }, [dispatch]);

  /** `entry` is null for the personal view. */
  const switchView = async (entry: OrgListEntry | null) => {
    // The permissions of the previous view must not apply while those of the new one are loading.
    dispatch({type: CLEAR_PERMISSION_ROLE_INFO});
    // An organisation with ID 42 gives `org_id` 42, and the personal view gives `org` null with
    // `org_id` 0. A missing token is sent as an empty text.
    const payload: EffectActions[typeof REQUEST_LOGIN4_SWITCH] = {
      org: entry,
      org_id: entry?.org.id ?? 0,
      record_flag: ApiConfig.OAUTH.RECORD_FLAG_DEFAULT,
      access_token: (await getAccessToken()) ?? '',
      isChange: true,
    };
    // Nothing waits for the result here; `closeAfterSwitch` receives it with
    // `EVENT_ACCOUNT_CHANGED`.
    dispatch({type: REQUEST_LOGIN4_SWITCH, payload});
  };

  // The loading and retry rows appear only while there are no organisations, so a reload does not
  // hide those already in the store. The personal view is listed in any case, even if loading has
  // failed. An organisation is marked only in a business view, so it is never marked together with
  // the personal view.
  return (
    <>
      <ScrollView style={CommonStyles.containerWhite} contentContainerStyle={{paddingBottom: bottom}}>
        <ThemedStatusBar />
        {orgList.length === 0 && organisations.isLoading && <ListFooterBox isLoading />}
        {orgList.length === 0 && organisations.hasFailed && (
          <RetryButton text={i18nt('HRefreshListView_88_1_1')} onPress={organisations.reload} />
        )}
        {orgList.map(entry => (
          <Fragment key={entry.org.id}>
            <AccountViewRow
              title={entry.org.name}
              picture={entry.org.logo}
              defaultPicture={require('@/resources/assets/ic_view_business.png')}
              isSelected={isBusiness && organization.id === entry.org.id}
              onSelect={() => switchView(entry)}
            />
            <DividingLine style={CommonStyles.xMargin} />
          </Fragment>
        ))}
        <AccountViewRow
          title={i18nt('minepage_9')}
          picture={userInfo.photo ?? ''}
          defaultPicture={require('@/resources/assets/ic_view_personal.png')}
          isSelected={!isBusiness}
          onSelect={() => switchView(null)}
        />
      </ScrollView>
      {/* The loaded organisations move the personal view down, possibly just as the user taps it. */}
      {orgList.length > 0 && <TapShield />}
    </>
  );
}
