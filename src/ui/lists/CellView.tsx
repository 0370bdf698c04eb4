/** The box around one row of a list, which tells the list how much room the row takes. */
export {View as CellView} from 'react-native';
