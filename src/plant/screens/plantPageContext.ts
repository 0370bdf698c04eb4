/** Gives the tabs of the plant page access to the functions of the page. */
import {createContext, useContext} from 'react';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantPage = {
  plantId: PlantId;
  goBack: () => void;
  /** Opens the menu with the actions for the plant. */
  showOperations: () => void;
};

export const PlantPageContext = createContext<PlantPage>({
  plantId: '',
  goBack: () => {},
  showOperations: () => {},
});

export const usePlantPage = () => useContext(PlantPageContext);
