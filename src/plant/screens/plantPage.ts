/** What the page of a plant offers the tabs inside it. */
import {createContext, useContext} from 'react';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantPage = {
  plantId: PlantId;
  goBack: () => void;
  /** Opens the sheet of what can be done with the plant. */
  showOperations: () => void;
};

export const PlantPageContext = createContext<PlantPage>({
  plantId: '',
  goBack: () => {},
  showOperations: () => {},
});

export const usePlantPage = () => useContext(PlantPageContext);
