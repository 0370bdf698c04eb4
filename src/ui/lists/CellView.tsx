/** The view around one row of a list. The list learns the size of the row from its `onLayout`. */
export {View as CellView} from 'react-native';
