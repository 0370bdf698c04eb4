/** What the page of a plant offers the tabs inside it. */
import {createContext, useContext} from 'react';

type PlantPage = {
  goBack: () => void;
  /** Opens the sheet of what can be done with the plant. */
  showOperations: () => void;
};

export const PlantPageContext = createContext<PlantPage>({goBack: () => {}, showOperations: () => {}});

export const usePlantPage = () => useContext(PlantPageContext);
