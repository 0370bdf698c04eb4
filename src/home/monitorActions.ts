/** What other screens may ask of the plant list. */

/** Shows exactly these value columns in the plant list. */
export const pickPlantParameters = (keys: string[]) => ({
  type: 'EFFECT/PICK_PLANT_PARAMETERS',
  payload: {keys},
});
