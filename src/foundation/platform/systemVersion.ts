/** The version of the phone's system. */
export {osVersion as systemVersion} from 'expo-device';
