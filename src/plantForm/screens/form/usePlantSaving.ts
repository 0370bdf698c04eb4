/** The way from a filled-in form to a plant on record, and on to what follows. */
import {closePage} from '@/common/navigation/closePage';
import {replacePage} from '@/common/navigation/replacePage';
import type {Navigation} from '@/common/navigation/rootStack';
import {showPlantDetail} from '@/domain/plants/monitorActions';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {isRegionInChina} from '@/foundation/location/locality';
import type {RouteName} from '@/foundation/platform/routes';
import {createAddPlantFormBody, createEditPlantFormBody} from '@/plantForm/model/plantFormBody';
import {
  checkPlantIsCanAddAuthBusiness,
  checkPlantIsCanAddAuthUser,
  checkPlantIsCanAddDevice,
} from '@/rights/plantRights';
import {REQUEST_PLANT_ADD, REQUEST_PLANT_EDIT} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import {useSave} from '@/store/useSave';
import type {PlantForm} from './usePlantForm';

type Saving = {
  navigation: Navigation;
  /** The route of the form. */
  page: {key: string};
  /** Absent for a new plant. */
  plant?: {plantId: PlantId; plantInfo: PlantDetailInfo};
  backTo?: RouteName;
};

export function usePlantSaving(form: PlantForm, {navigation, page, plant, backTo}: Saving) {
  const {values} = form;
  const creation = useSave(REQUEST_PLANT_ADD);
  const correction = useSave(REQUEST_PLANT_EDIT);
  const isSaving = creation.isSaving || correction.isSaving;
  const openNext = useNextSteps(navigation, page, backTo);

  const isOpen = () => navigation.getState().routes.some(({key}) => key === page.key);
  const save = () => {
    if (isSaving || !form.hasNoError()) return;
    const place = {
      location: values.location,
      // Who has left the form can answer no suggestion, and would lose the plant by it.
      isFine: (areas?: readonly AreaInfo[]) => !isOpen() || form.isFine(areas),
    };
    if (plant) {
      const body = createEditPlantFormBody(values, plant.plantInfo);
      correction.save({...place, plantId: plant.plantId, body}, ok => ok && closePage(navigation, page));
    } else {
      const body = createAddPlantFormBody(values);
      const isChina = isRegionInChina(values.region?.[0]?.id);
      creation.save({...place, body, form: page.key}, (ok, created) => ok && openNext({...created}, isChina));
    }
  };
  return {save, isSaving};
}

/** A new plant needs devices and people, as far as the user may add them. */
function useNextSteps(navigation: Navigation, page: Saving['page'], backTo: RouteName | undefined) {
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const isBusiness = checkAccountIsBusiness(accountType);

  return ({id, name = ''}: {id?: PlantId; name?: string}, isChina: boolean) => {
    // It stands in the list that the form was opened from.
    if (!id) return closePage(navigation, page);
    const steps = {
      isAddGatewayEnable: checkPlantIsCanAddDevice(accountType, codeList),
      isAddUserEnable: isBusiness && checkPlantIsCanAddAuthUser(accountType, codeList),
      isAddBusinessEnable: !isBusiness && checkPlantIsCanAddAuthBusiness(accountType, codeList),
    };
    const plant = {plantId: id, plantName: name, backTo};
    if (Object.values(steps).some(Boolean)) {
      replacePage(navigation, page, 'PlantAddSucessPage', {...plant, isChina, ...steps});
    } else {
      dispatch(showPlantDetail(id, () => replacePage(navigation, page, 'PlantDetailPage', plant), name));
    }
  };
}
