/*
 * Shows the record of a plant as sections of rows, and keeps it up to date while the page is open.
 * The plant comes from `usePlantRecord`, its areas from the plant detail in the store and the time
 * zones from a shared list; `getPlantInfoSections` turns the three into rows. A row names its icon
 * action by a key, which is looked up here in `actions`, so the row data needs no access to the
 * store or to the phone. Reloads start on focus, on an update event and on a pull.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useEffect, useEffectEvent, useLayoutEffect} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ScreenPlaceholder} from '@/common/navigation/ScreenPlaceholder';
import {startNavigateByLocal} from '@/common/phone/mapApps';
import {handlePhoneByLocal} from '@/common/phone/phoneCall';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {useOpenPlantEditForm} from '@/domain/plants/useOpenPlantEditForm';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {usePlantRefresh} from '@/domain/plants/usePlantRefresh';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkPlantIsCanEdit} from '@/rights/plantRights';
import {EVENT_UPDATE_PLANT_DETAIL} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SubImage} from '@/ui/widgets/SubImage';
import {useTimezonesAndCurrencies} from '../form/useTimezonesAndCurrencies';
import {PlantInfoRow} from './PlantInfoRow';
import {getPlantInfoSections} from './plantInfoSections';

/** Milliseconds. */
const SPINNER_DURATION = 2000;

/** Shows all information about a plant. Users with the permission to edit plants can open the plant form. */
export function PlantInfoPage({navigation, route}: ScreenProps<{plantId: PlantId}>) {
  const {plantId} = route.params;
  const dispatch = useAppDispatch();
  const {plant, may, hasFailed, reload} = usePlantRecord(plantId);
  // The store holds the detail of one plant at a time, which can be another one than this page
  // shows. The areas are then left undefined rather than taken from the wrong plant. Both IDs are
  // compared as strings, so 12 and '12' count as the same plant.
  const areas = useAppSelector(({plantDetail}) =>
    String(plantDetail.plantId) === String(plantId) ? plantDetail.regionDetail : undefined,
  );
  const {timezoneList, loadMissing} = useTimezonesAndCurrencies();

  const mayEdit = may(checkPlantIsCanEdit);
  const editPlant = useOpenPlantEditForm(navigation, 'PlantInfoPage');
  // As an effect event, it uses the current `plantId` and `editPlant` when it is called. The
  // header effect below therefore does not need them as dependencies.
  const edit = useEffectEvent(unlessDemoAccount(() => editPlant(plantId)));
  // A layout effect sets the header before the screen is painted, so the button does not appear a
  // moment later than the page.
  useLayoutEffect(() => {
    navigation.setOptions({
      // The empty view takes the place of the button as long as the user may not edit the plant,
      // and also if that permission is lost while the page is open.
      headerRight: () =>
        mayEdit ? <HeaderTextButton title={i18nt('plantinfopage_2')} onPress={() => edit()} /> : <View />,
    });
  }, [navigation, mayEdit]);

  const refresh = usePlantRefresh(plantId, SPINNER_DURATION);
  // Reloads the plant when the user returns from the form, and again if an edit is saved later.
  useFocusEffect(refresh.onRefresh);
  // An update that arrives while another screen is on top is skipped here. Nothing is lost,
  // because the focus effect above reloads the plant as soon as this page is shown again.
  const refreshIfFocused = useEffectEvent(() => navigation.isFocused() && refresh.onRefresh());
  // The listener is added once, and the return value of `addListener` serves as the cleanup of the
  // effect. The effect event inside still sees the current `plantId`.
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DETAIL, () => refreshIfFocused()), []);

  // Only a pull by the user also requests the missing time zones and currencies. Returning to the
  // page reloads just the plant.
  const refreshAll = () => {
    refresh.onRefresh();
    loadMissing();
  };

  // This return has to stay below all hooks. A hook after it would be skipped while the plant is
  // missing, and React requires the same hooks on every render.
  if (!plant) return <ScreenPlaceholder hasBackButton hasFailed={hasFailed} onRetry={reload} />;

  // The keys are the values that `iconAction` can have in a row. The matching entry is spread into
  // the row and adds both the icon and its handler; a row without `iconAction` gets neither.
  const actions = {
    way: {
      icon: 'infor-site',
      onIconPress: () => {
        // A plant can have no location. The empty object then leaves all three values undefined
        // instead of throwing. The record calls the longitude `lng`, while the map apps helper
        // expects `lon`.
        const {lat, lng, address} = plant.location ?? {};
        void startNavigateByLocal(dispatch, {lat, lon: lng, address});
      },
    },
    call: {icon: 'infor-telephone', onIconPress: () => void handlePhoneByLocal(dispatch, plant.contactPhone)},
  } as const;

  // Lines are drawn between the rows of a section, not after the last: with 3 rows, indexes 0 and
  // 1 have one and index 2 has none.
  return (
    <ScrollView
      style={CommonStyles.container}
      refreshControl={<PullToRefresh refreshing={refresh.refreshing} onRefresh={refreshAll} />}
    >
      <ThemedStatusBar />
      <SubImage
        source={{uri: plant.stationImage}}
        defaultSource={parsePlantDefaultCover(plant.type)}
        resizeMode="cover"
        style={styles.cover}
      />
      {getPlantInfoSections({plant, areas, timezoneList}).map((rows, section) => (
        <View key={section} style={styles.section}>
          {rows.map(({iconAction, ...row}, index) => (
            <PlantInfoRow
              key={index}
              {...row}
              {...(iconAction && actions[iconAction])}
              hasLine={index < rows.length - 1}
            />
          ))}
        </View>
      ))}
      <BottomInset />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cover: {width: '100%', height: scaleSize(210)},
  section: {marginBottom: spacing.s12, paddingHorizontal: spacing.s16, backgroundColor: ColorPalette.white},
});
