import {shallowEqual} from 'react-redux';
import {useAppSelector} from '@/store/hooks';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

/** Returns fields of the open plant. The component renders again only if one of these fields changes. */
export const usePlantDetail = <Field extends keyof PlantDetailState>(...fields: Field[]) =>
  usePlantDetailFields(fields);

/** Like `usePlantDetail`, but accepts an array of field names. */
export const usePlantDetailFields = <Field extends keyof PlantDetailState>(fields: readonly Field[]) =>
  useAppSelector(
    ({plantDetail}) =>
      Object.fromEntries(fields.map(field => [field, plantDetail[field]])) as Pick<PlantDetailState, Field>,
    shallowEqual,
  );
