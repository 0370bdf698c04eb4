/*
 * Shows the granted permissions as rows on one card, followed by a hint, a link to the system
 * settings and, at the foot, a link to the permission document. The hook delivers the granted
 * names, `permissionTexts` turns them into rows, and `PermissionRow` draws them. When the hook
 * reloads after the user comes back, the new list flows through the same path without any action
 * here. The document link sits outside the scrolling card page, so it stays at the bottom.
 */
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {openLink} from '@/common/phone/links';
import {hasSystemSettings, openSystemSettings} from '@/common/phone/permissions';
import {CardPage} from '@/common/screens/CardPage';
import {getAppPermissionIntroduceByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {HasBottomBarContext} from '@/ui/lists/BottomInset';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {PermissionRow} from './PermissionRow';
import {permissionTexts} from './permissionTexts';
import {useGrantedPermissions} from './useGrantedPermissions';

/**
 * Lists the permissions that the application has on this phone, and opens the system settings where the user can change
 * them.
 */
export function SystemJurisdictionPage({navigation}: ScreenProps) {
  // Undefined means that the check is still running, and an empty list means that nothing is
  // granted. The page must keep the two apart, or it would report "no permission" for a moment on
  // each opening.
  const granted = useGrantedPermissions();
  // `flatMap` with `[]` drops permissions that have no text. The result can thus be empty although
  // something is granted, and the page then shows the empty view.
  const rows = granted?.flatMap(permission => permissionTexts[permission] ?? []) ?? [];
  const {bottom} = useInsets();

  // The hint and the empty view both wait for `granted`; the settings link does not, so it is
  // usable during the check. Rows are keyed by title, so two permissions that share a text must
  // not be granted in the same list. The document link takes the bottom inset as its margin, which
  // keeps it above the edge of the screen.
  return (
    <View style={CommonStyles.container}>
      <HasBottomBarContext value>
        <CardPage>
          {rows.length > 0 && (
            <SettingCard>
              {rows.map(row => (
                <PermissionRow key={row.title} {...row} />
              ))}
            </SettingCard>
          )}
          {granted &&
            (rows.length > 0 ? (
              <SubText t12 color={ColorPalette.textContentColor} style={styles.centred}>
                {i18nt('permission_tip_list')}
              </SubText>
            ) : (
              <EmptyView text={withAppName('system_permission29')} />
            ))}
          {hasSystemSettings && <SettingsLink />}
        </CardPage>
      </HasBottomBarContext>
      {getAppPermissionIntroduceByLocal() !== '' && (
        <SubTouchableOpacity
          accessibilityRole="link"
          onPress={() => openPermissionDocument(navigation)}
          style={[styles.introduction, {marginBottom: bottom}]}
        >
          <SubText t13 theme style={styles.centred}>
            {i18nt('system_permission_manage4')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </View>
  );
}

/**
 * Drawn only where `hasSystemSettings` is true. The promise is dropped, since the hook notices the
 * user's return by itself.
 */
const SettingsLink = () => (
  <SubTouchableOpacity onPress={() => void openSystemSettings()} style={styles.settings}>
    <SubText t14 theme>
      {i18nt('go_to_system_setting')}
    </SubText>
    <Icon name="arrow" size={scaleSize(16)} color={ThemePalette.themeColor} />
  </SubTouchableOpacity>
);

/** Opens the document about permissions. The page title is the document's name without the Chinese brackets 《》. */
const openPermissionDocument = (navigation: ScreenProps['navigation']) =>
  void openLink({
    url: getAppPermissionIntroduceByLocal(),
    navigation,
    title: i18nt('system_permission_manage4').replace(/^《(.*)》$/, '$1'),
  });

/**
 * `touchTarget` sets a minimum height, because the small text alone would be hard to hit.
 */
const styles = StyleSheet.create({
  centred: {textAlign: 'center'},
  settings: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
  },
  introduction: {justifyContent: 'center', minHeight: spacing.s48, paddingHorizontal: spacing.s16},
});
