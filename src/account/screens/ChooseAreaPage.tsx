import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {openLink} from '@/common/phone/links';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {getChooseAreaUrlByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {exitApp} from '@/foundation/platform/exit';
import {EFFECT_UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {RimlessButton} from '@/ui/widgets/RimlessButton';
import {AreaRow, ContinentRow} from './area/AreaRows';
import {createAreaSelection, createUserArea, selectArea, toggleContinent} from './area/areaSelection';
import {initialAreas} from './area/initialAreas';

export type ChooseAreaParams = {
  /** If false, users cannot return to the previous page without selecting an area. */
  isCanGoBack?: boolean;
  isFromRegister?: boolean;
  /** Called when the selected area has been stored. */
  onResult?: () => void;
  /** Stores the area without changing the data centre. */
  ignoreDateCenterKey?: boolean;
};

/** Users select their area here, which determines the data centre for all requests. */
export function ChooseAreaPage({navigation, route}: ScreenProps<ChooseAreaParams | undefined>) {
  const {isCanGoBack, isFromRegister, onResult, ignoreDateCenterKey} = route.params ?? {};
  const {save, isSaving} = useSave(EFFECT_UPDATE_DATA_CENTER);
  const {bottom} = useInsets();
  const storedArea = useAppSelector(state => state.dataCenter.userArea);
  const [selection, setSelection] = useState(() => createAreaSelection(storedArea));
  const userArea = createUserArea(selection);
  useBackButtonHandler(navigation, isCanGoBack ? navigation.goBack : exitApp);

  const confirm = () => {
    // An area has the same key as its data centre.
    const key = ignoreDateCenterKey ? undefined : userArea?.key;
    save({key, userArea}, isStored => {
      if (!isStored) return;
      onResult?.();
      closePage(navigation, route);
    });
  };
  const openHelp = () =>
    void openLink({url: getChooseAreaUrlByLocal(), navigation, title: i18nt('area_select_des')});

  return (
    <View style={[CommonStyles.container, {paddingBottom: bottom}]}>
      <ThemedStatusBar />
      <ScrollView>
        <View style={styles.tip}>
          <Icon name="remind" size={scaleSize(16)} color={ThemePalette.themeColor} style={styles.tipIcon} />
          <SubText t13 color={ColorPalette.textContentColor} style={styles.tipText}>
            {i18nt(isFromRegister ? 'area_text3' : 'area_text5')}
          </SubText>
        </View>
        {initialAreas.map(area => (
          <View key={area.id} style={styles.card}>
            <AreaRow
              area={area}
              isSelected={area.id === selection.areaId}
              onPress={() => setSelection(selectArea(selection, area))}
            />
            {area.children.map(continent => (
              <ContinentRow
                key={continent.id}
                continent={continent}
                isSelected={selection.continentIds.includes(continent.id)}
                onPress={() => setSelection(toggleContinent(selection, area, continent))}
              />
            ))}
          </View>
        ))}
        <RimlessButton
          accessibilityRole="link"
          title={i18nt('area_text4')}
          titleStyle={styles.helpText}
          buttonStyle={styles.help}
          onPress={openHelp}
        />
      </ScrollView>
      <ActiveButton
        title={i18nt('comfirm_54_1_1')}
        isActive={userArea !== undefined}
        loading={isSaving}
        onPress={confirm}
        style={styles.confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tip: {flexDirection: 'row', padding: spacing.s16, paddingBottom: spacing.s12},
  tipIcon: {marginTop: scaleSize(1), marginRight: spacing.s8},
  tipText: {flex: 1},
  card: {
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  help: {alignSelf: 'flex-end', minHeight: touchTarget, paddingVertical: 0, paddingHorizontal: spacing.s16},
  helpText: {fontSize: setFontSize(13)},
  confirm: {marginHorizontal: spacing.s16, marginVertical: spacing.s12},
});
