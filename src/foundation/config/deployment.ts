import Constants from 'expo-constants';
import {createDemoDeployment, type Deployment} from './deploymentFile';

/** Addresses and keys of this installation, which `app.config.ts` writes into the application. */
export const deployment: Deployment = Constants.expoConfig?.extra?.deployment ?? createDemoDeployment();
