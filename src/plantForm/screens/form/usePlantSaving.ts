/** The way from a filled-in form to a plant on record, and on to what follows. */
import {PATIENCE} from '@/common/effects/patience';
import {closePage} from '@/common/navigation/closePage';
import {replacePage} from '@/common/navigation/replacePage';
import type {Navigation} from '@/common/navigation/rootStack';
import {showPlantDetail} from '@/domain/plants/monitorActions';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {isRegionInChina} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import type {RouteName} from '@/foundation/platform/routes';
import {createAddPlantFormBody, createEditPlantFormBody} from '@/plantForm/model/plantFormBody';
import {PLANT_FORM_FIELD_RESULT_CODE, type PlantFormFieldResult} from '@/plantForm/model/validateFormField';
import {
  checkPlantIsCanAddAuthBusiness,
  checkPlantIsCanAddAuthUser,
  checkPlantIsCanAddDevice,
} from '@/rights/plantRights';
import {REQUEST_PLANT_ADD, REQUEST_PLANT_EDIT, REQUEST_REGION_BY_LATLON} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import type {PlantDetailInfo} from '@/store/plantRecord';
import {useSave} from '@/store/useSave';
import type {PlantForm} from './usePlantForm';

type Saving = {
  navigation: Navigation;
  /** The route of the form. */
  page: {key: string};
  /** Absent for a new plant. */
  plant?: {plantId: PlantId; plantInfo: PlantDetailInfo};
  backTo?: RouteName;
  onFault: (result: PlantFormFieldResult) => void;
};

const {passed} = PLANT_FORM_FIELD_RESULT_CODE;

export function usePlantSaving(form: PlantForm, {navigation, page, plant, backTo, onFault}: Saving) {
  const {values} = form;
  const region = useSave(REQUEST_REGION_BY_LATLON);
  const creation = useSave(REQUEST_PLANT_ADD);
  const correction = useSave(REQUEST_PLANT_EDIT);
  const isSaving = region.isSaving || creation.isSaving || correction.isSaving;
  const openNext = useNextSteps(navigation, page, backTo);

  const isFine = (result: PlantFormFieldResult) => {
    if (result.code !== passed) onFault(result);
    return result.code === passed;
  };
  const send = (found?: Parameters<PlantForm['findFault']>[0]) => {
    if (!isFine(form.findFault(found))) return;
    if (plant) {
      const body = createEditPlantFormBody(values, plant.plantInfo);
      correction.save(
        {plantId: plant.plantId, body, isShowLoading: false},
        ok => ok && closePage(navigation, page),
      );
    } else {
      const body = createAddPlantFormBody(values);
      const isChina = isRegionInChina(values.region?.[0]?.id);
      creation.save({body, isShowLoading: false}, (ok, created) => ok && openNext({...created}, isChina));
    }
  };
  const save = () => {
    if (isSaving || !isFine(form.findError())) return;
    const {location} = values;
    if (!location || !hasPosition(location)) return send();
    const {latitude, longitude} = location;
    // Without an answer the place cannot be checked, which keeps no plant from being saved.
    region.save({latitude, longitude, timeout: PATIENCE}, (ok, found) => send(ok ? found : undefined));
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
