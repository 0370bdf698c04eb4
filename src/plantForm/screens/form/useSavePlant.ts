import {closePage} from '@/common/navigation/closePage';
import {replacePage} from '@/common/navigation/replacePage';
import type {Navigation} from '@/common/navigation/rootStack';
import {showPlantDetail} from '@/domain/plants/plantListActions';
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

type SaveOptions = {
  navigation: Navigation;
  /** The route of the plant form. */
  page: {key: string};
  /** The plant to edit. Undefined for a new one. */
  plant?: {plantId: PlantId; plantInfo: PlantDetailInfo};
  backTo?: RouteName;
};

/** Saves the plant form. Then closes it, or opens the next page if the plant is new. */
export function useSavePlant(form: PlantForm, {navigation, page, plant, backTo}: SaveOptions) {
  const {values} = form;
  const creation = useSave(REQUEST_PLANT_ADD);
  const edit = useSave(REQUEST_PLANT_EDIT);
  const isSaving = creation.isSaving || edit.isSaving;
  const openNextPage = useOpenNextPage(navigation, page, backTo);

  const isOpen = () => navigation.getState().routes.some(({key}) => key === page.key);
  const save = () => {
    if (isSaving || !form.validate()) return;
    const regionCheck = {
      location: values.location,
      // If the user has left the form, a suggestion cannot be shown, and would only prevent the plant from being saved.
      shouldSave: (areas?: readonly AreaInfo[]) => !isOpen() || form.validateWithSuggestions(areas),
    };
    if (plant) {
      const body = createEditPlantFormBody(values, plant.plantInfo);
      edit.save({...regionCheck, plantId: plant.plantId, body}, ok => ok && closePage(navigation, page));
    } else {
      const body = createAddPlantFormBody(values);
      const isChina = isRegionInChina(values.region?.[0]?.id);
      creation.save(
        {...regionCheck, body, formKey: page.key},
        (ok, created) => ok && openNextPage({...created}, isChina),
      );
    }
  };
  return {save, isSaving};
}

/**
 * Returns a function that opens the page after the creation of a plant: the one for adding devices and giving others
 * access, or the page of the plant if the user may do neither.
 */
function useOpenNextPage(navigation: Navigation, page: SaveOptions['page'], backTo: RouteName | undefined) {
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const isBusiness = checkAccountIsBusiness(accountType);

  return ({id, name = ''}: {id?: PlantId; name?: string}, isChina: boolean) => {
    // The response had no ID, so the user has to open the plant from the list.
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
