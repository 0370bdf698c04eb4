/** The version of the phone's operating system, such as `17.5`. */
export {osVersion as systemVersion} from 'expo-device';
