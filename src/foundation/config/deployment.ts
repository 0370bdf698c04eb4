import Constants from 'expo-constants';
import {createDemoDeployment, type Deployment} from './deploymentFile';

/** The addresses and API keys of this installation. `app.config.ts` adds them to the application when it is built. */
export const deployment: Deployment = Constants.expoConfig?.extra?.deployment ?? createDemoDeployment();
