/** The widgets that most screens use. */
export {SubText} from '@/ui/text/SubText';
export {AreaPicker} from './AreaPicker';
export {Divider} from './Divider';
export {DividingLine} from './DividingLine';
export {SearchBar} from './SearchBar';
export {SubImage} from './SubImage';
export {SubImageBackground} from './SubImageBackground';
export {SubTextInput} from './SubTextInput';
export {SubTouchableOpacity} from './SubTouchableOpacity';
