/*
 * Lays out one scrolling page with a picture heading above a single button. The button takes its
 * title and callback, and all other props go on to `PictureHeading`.
 */
import {type ImageSourcePropType, ScrollView, StatusBar, StyleSheet} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {PictureHeading} from './PictureHeading';

/**
 * Because of the rest spread in the component, a field added here also reaches `PictureHeading`
 * unless it is taken out by name first.
 */
type SuccessMessagePageProps = {
  picture: ImageSourcePropType;
  title: string;
  text?: string;
  buttonTitle: string;
  onPress: () => void;
};

/** The last page of a flow such as the registration: a success message, and a button that leaves the flow. */
export function SuccessMessagePage({buttonTitle, onPress, ...heading}: SuccessMessagePageProps) {
  // The insets are added to the page's own padding. With a top inset of 40, the content starts at
  // 40 + `scaleSize(110)`.
  const {top, bottom} = useInsets();
  return (
    <ScrollView
      style={CommonStyles.containerWhite}
      contentContainerStyle={[
        styles.content,
        {paddingTop: top + scaleSize(110), paddingBottom: bottom + spacing.s24},
      ]}
    >
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <PictureHeading {...heading} />
      <ActiveButton title={buttonTitle} onPress={onPress} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({content: {gap: spacing.s32, paddingHorizontal: spacing.s24}});
