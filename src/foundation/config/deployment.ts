/** The addresses and keys of this installation, as the build has put them into the application. */
import Constants from 'expo-constants';
import {demonstrationDeployment, type Deployment} from './deploymentFile';

export const deployment: Deployment = Constants.expoConfig?.extra?.deployment ?? demonstrationDeployment();
