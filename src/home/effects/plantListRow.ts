/** Makes a row of the plant list of what the search found. */
import type {PlantSearchItem} from '@/domain/plants/plantService';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {PlantListParameter} from '@/store/records/plantListDefaults';
import type {PlantListRow} from '@/store/records/plantListRecord';

/**
 * Taken from the function's own parameter, so that it follows a change of that signature.
 */
type AccountTypeOf = Parameters<typeof checkAccountIsBusiness>[0];

/** The columns of personal accounts. */
const personalColumns = ['generation_value', 'generation_power'];

export function plantListRowOf(
  {station, following, tags}: PlantSearchItem,
  accountType: AccountTypeOf,
  columns: PlantListParameter[],
): PlantListRow {
  // Without a station, the empty object keeps the destructuring from throwing. The four fields
  // named here are left out of `plant`, so the row has them only under the names set below.
  const {generationMonth, generationYear, businessWarningStatus, consumerWarningStatus, ...plant} =
    station ?? ({} as NonNullable<typeof station>);
  // `following` may be a boolean or a string: `true` and 'true' both count as followed, a missing
  // value does not.
  return {
    ...plant,
    generationValueMonth: generationMonth,
    generationValueYear: generationYear,
    warningStatus: checkAccountIsBusiness(accountType) ? businessWarningStatus : consumerWarningStatus,
    following: String(following) === 'true',
    tags: Array.isArray(tags) ? tags.filter(tag => typeof tag?.name === 'string') : [],
    plantParamList: personalColumns.flatMap(key => columns.filter(column => column.key === key)),
  };
}
