/*
 * Flattens a plant from a search into one list row. The fields of the station move to the top
 * level, and the account type decides which of its two warning fields the row keeps.
 */
import type {PlantSearchItem} from '@/domain/plants/plantService';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {PlantListParameter} from '@/store/records/plantListDefaults';
import type {PlantListRow} from '@/store/records/plantListRecord';

type AccountTypeItem = Parameters<typeof checkAccountIsBusiness>[0];

/** The keys of the columns that personal accounts see. */
const personalColumns = ['generation_value', 'generation_power'];

/** Converts a plant from the search response to a row of the plant list. */
export function createPlantListRow(
  {station, following, tags}: PlantSearchItem,
  accountType: AccountTypeItem,
  columns: PlantListParameter[],
): PlantListRow {
  // Taking these fields out keeps the spread below from copying them to the row under their old
  // names. A missing station counts as an empty object.
  const {generationMonth, generationYear, businessWarningStatus, consumerWarningStatus, ...plant} =
    station ?? ({} as NonNullable<typeof station>);
  // `String` accepts both true and 'true'. A column key that `columns` lacks is left out.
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
