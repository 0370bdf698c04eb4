/** The picture that the system shows until the application has drawn something. */
export {hide} from 'expo-splash-screen';
