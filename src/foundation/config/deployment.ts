import Constants from 'expo-constants';
import {demonstrationDeployment, type Deployment} from './deploymentFile';

/** Addresses and keys of this installation, which `app.config.ts` writes into the application. */
export const deployment: Deployment = Constants.expoConfig?.extra?.deployment ?? demonstrationDeployment();
