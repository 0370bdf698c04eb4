/*
 * Fills the free height with a centred image and a text, on a plain view or on a touchable one.
 * Both variants get the same content, and the presence of `onPress` decides between them. The
 * image, the text and the background have defaults, so a caller can leave out every prop.
 */
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import emptyList from '@/resources/assets/ic_list_empty.png';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type EmptyViewProps = {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  imgSource?: ImageSourcePropType;
  imgStyle?: StyleProp<ImageStyle>;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/**
 * Shown in place of the rows of an empty list. With `onPress` it is a button, for example to retry after a failure.
 */
export function EmptyView({
  text,
  textStyle,
  imgSource = emptyList,
  imgStyle,
  bgColor = ColorPalette.windowBgColor,
  style,
  onPress,
}: EmptyViewProps) {
  // Later entries win, so `style` can override the layout and also `bgColor`.
  const areaStyle = [styles.area, {backgroundColor: bgColor}, style];
  // An empty `text` also gets the default text, because `||` is used and not `??`.
  const content = (
    <>
      <Image source={imgSource} resizeMode="contain" style={[styles.image, imgStyle]} />
      <SubText t15 color={ColorPalette.textContentColor} style={[styles.text, textStyle]}>
        {text || i18nt('plant258')}
      </SubText>
    </>
  );
  // The arrow function drops the press event, so `onPress` is called without arguments.
  return onPress ? (
    <SubTouchableOpacity onPress={() => onPress()} style={areaStyle}>
      {content}
    </SubTouchableOpacity>
  ) : (
    <View style={areaStyle}>{content}</View>
  );
}

const styles = StyleSheet.create({
  // With `flex: 1` the area could become lower than its content.
  area: {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
  image: {width: scaleSize(140), height: scaleSize(140)},
  text: {...CommonStyles.xPadding, paddingVertical: scaleSize(4), textAlign: 'center'},
});
