import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasPosition} from '@/foundation/location/position';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {FieldKey} from '@/plantForm/model/plantFields';
import type {PlantFormValues} from '@/plantForm/model/plantFormValues';

/**
 * Opens the page on which the user selects the value of a field. `type` is the key of the field, and the page returns
 * it together with the value.
 */
export function openFieldPicker(navigation: Navigation, type: FieldKey, values: PlantFormValues) {
  const {location, region = [], timezone, currency} = values;
  switch (type) {
    case 'location': {
      // If the plant has no coordinates, the map shows the smallest selected area.
      const place = location && hasPosition(location) ? location : region.at(-1);
      return navigateByMerge(navigation, 'PlantFormMapPage', {
        type,
        longitude: place?.longitude,
        latitude: place?.latitude,
        regionId: region[0]?.id ?? null,
      });
    }
    case 'region':
      return navigateByMerge(navigation, 'AreaPickerPage', {type, regions: [...region]});
    case 'timezone':
      return navigateByMerge(navigation, 'TimezoneListPage', {
        type,
        curParams: timezone,
        name: i18nt('creat_plant123'),
      });
    case 'currency':
      return navigateByMerge(navigation, 'CurrencyListPage', {
        type,
        curParams: currency ?? undefined,
        name: i18nt('plant_form_title_15'),
      });
  }
}
