/** Fields of the open plant. The screen is drawn anew only when one of these has changed. */
import {shallowEqual} from 'react-redux';
import {useAppSelector} from '@/store/hooks';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

export const usePlant = <Field extends keyof PlantDetailState>(...fields: Field[]) => usePlantFields(fields);

/** The same for a list of them that stands elsewhere. */
export const usePlantFields = <Field extends keyof PlantDetailState>(fields: readonly Field[]) =>
  useAppSelector(
    ({plantDetail}) =>
      Object.fromEntries(fields.map(field => [field, plantDetail[field]])) as Pick<PlantDetailState, Field>,
    shallowEqual,
  );
