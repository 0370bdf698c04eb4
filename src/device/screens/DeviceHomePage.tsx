/*
 * Loads one device and shows it as a header with name and menu, a card that depends on the kind,
 * and rows that lead to further pages. The loaded data feeds the pull gesture, the card and the
 * menu alike, so a reload updates them together. The rows and the menu open the detail page
 * through one function, which picks the tab, and the rights of the account decide whether the
 * alerts row appears.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkDeviceIsGateway, checkDeviceIsSupportChart} from '@/domain/devices/deviceTypes';
import {getDevicePageTitle} from '@/domain/devices/listedDevice';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {formatLastUpdate} from '@/foundation/units/dateTime';
import {checkDeviceIsCanViewAlert} from '@/rights/deviceRights';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {MenuButton} from '@/ui/dialogs/MenuButton';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {BottomInset} from '@/ui/lists/BottomInset';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {usePullToRefresh} from '@/ui/lists/usePullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {getHitSlop} from '@/ui/widgets/HitSlopArea';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {InverterHomeCard} from './home/InverterHomeCard';
import {LoggerHomeCard} from './home/LoggerHomeCard';
import {useDeviceHomeData} from './home/useDeviceHomeData';
import {useDeviceMenu} from './home/useDeviceMenu';

/**
 * The home page of a data logger or an inverter. It shows the status of the device, and opens its details, alerts and
 * remote control.
 */
export function DeviceHomePage({navigation, route}: ScreenProps<DevicePageParams>) {
  const {params} = route;
  const home = useDeviceHomeData(params);
  // The pull gesture and the bar for a failed reload share this handler, so both start the same
  // refresh.
  const pull = usePullToRefresh(home);
  const {device, kind} = home;
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  const deviceName = getDevicePageTitle(device, params);
  // The collection time is formatted in the time zone of the device. Until the device has loaded,
  // or if it has no zone, the placeholder is shown instead.
  const lastUpdate = device?.timeZone
    ? formatLastUpdate(device.collectionTime, device.timeZone)
    : Constant.NO_DATA_SHOW;

  // The order of the properties matters: those after the spread replace the route parameters of
  // the same name. The detail page thus gets the kind found by this page and the tab that was
  // asked for.
  const openDetail = (initTab: DevicePageParams['initTab']) =>
    navigateByMerge(navigation, 'DeviceDetailPage', {
      ...params,
      deviceName,
      deviceType: kind,
      initTab,
      // Do not pass on the values of this page: they would open another tab, and disable the connected devices.
      showSubDevice: false,
      subDevicePressDisable: false,
    });
  // The menu and the remote control row come from the same hook. It receives the loaded data and
  // the shown name, so its entries follow the state of this page.
  const {menuItems, openRemoteControl} = useDeviceMenu({
    navigation,
    route,
    home,
    deviceName,
    // If the account may not view connections, the detail page has no such tab and falls back to
    // its first one.
    onLinkInfo: () => openDetail('linkInfo'),
  });

  // A row is an icon, a title and an action; without an action it is not shown. The icon also
  // serves as the React key, so it must differ between rows. The first row needs to stay
  // unconditional: separators depend on the position in this full list, and if it were hidden, the
  // next row would start with a line.
  const rows: [IconName, string, (() => void) | false | undefined][] = [
    ['canshuxiangqing', i18nt('devicedetailpage_6'), () => openDetail('realTime')],
    [
      'shebeigaojing',
      i18nt('devicedetailpage_11'),
      checkDeviceIsCanViewAlert(accountType, codeList) && (() => openDetail('alarm')),
    ],
    ['uyanchengkongzhi', i18nt('DeviceDetailPage_283_1_1'), openRemoteControl],
  ];
  // Kinds that support a chart get the inverter card, the others the logger card. The header
  // leaves out the last update for a gateway, because the logger card receives that time itself.
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        right={
          <View style={styles.side}>
            {menuItems.length > 0 && (
              <MenuButton
                label={i18nt('plant_detail108')}
                items={menuItems}
                onSelect={({run}) => run()}
                hitSlop={menuReach}
                menuWidth={scaleSize(224)}
              >
                <Icon name="more" size={MENU_SIZE} color={ColorPalette.white} />
              </MenuButton>
            )}
          </View>
        }
      >
        <View style={styles.heading}>
          <SubText t16 bold accessibilityRole="header" color={ColorPalette.white} numberOfLines={1}>
            {deviceName}
          </SubText>
          {!checkDeviceIsGateway(kind) && (
            <SubText t10 color={ColorPalette.white} numberOfLines={2} style={styles.time}>
              {`${withColonAndSpace(i18nt('PlantListCell_331_1_6'))}${lastUpdate}`}
            </SubText>
          )}
        </View>
      </HeaderBar>
      {home.hasReloadFailed && <RefreshFailedBar onPress={pull.onRefresh} />}
      <ScrollView refreshControl={<PullToRefresh {...pull} />} contentContainerStyle={styles.page}>
        {checkDeviceIsSupportChart(kind) ? (
          <InverterHomeCard {...params} {...home} />
        ) : (
          <LoggerHomeCard {...home} lastUpdate={lastUpdate} />
        )}
        <View style={styles.rows}>
          {rows.map(
            ([icon, title, open], index) =>
              open && (
                <View key={icon}>
                  {index > 0 && <HorizontalSeparator style={styles.line} />}
                  <SettingItem
                    leftIcon={icon}
                    leftIconSize={scaleSize(20)}
                    leftIconColor={ThemePalette.themeColor}
                    leftTitle={title}
                    onPress={open}
                  />
                </View>
              ),
          )}
        </View>
        <BottomInset />
      </ScrollView>
    </View>
  );
}

const MENU_SIZE = scaleSize(24);
/**
 * Extends the touch area beyond the drawn icon without changing the layout. It is derived from the
 * icon size, so the two must change together.
 */
const menuReach = getHitSlop(MENU_SIZE);

/**
 * The rows need the hidden overflow, or their square corners would cover the rounded ones of the
 * box. The side box keeps its width even when the menu is empty, so the title does not shift.
 */
const styles = StyleSheet.create({
  heading: {alignItems: 'center'},
  time: {textAlign: 'center'},
  // As wide as the back button, so that the title is centred.
  side: {width: touchTarget, alignItems: 'center'},
  page: {padding: spacing.s16, rowGap: spacing.s12},
  rows: {borderRadius: radius.card, overflow: 'hidden', backgroundColor: ColorPalette.white},
  line: {marginLeft: spacing.s48},
});
