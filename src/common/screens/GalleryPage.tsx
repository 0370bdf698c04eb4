/*
 * Shows one picture of a list from the store, with its position, name and description, and leaves
 * the screen on a tap. The route parameters supply the selector and the handlers, so the page
 * itself never changes the store. `index` connects the parts: swiping in the viewer changes it,
 * and the header, the description and the menu actions follow the picture at that place. The menu
 * opens from the header button or by a long press.
 */
import {useEffect, useLayoutEffect, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {showModalBottomMenu} from '@/ui/dialogs/ModalBottomMenu';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {IconButton} from '@/ui/widgets/IconButton';
import {ZoomViewer} from '@/ui/widgets/ZoomViewer';
import {ThemedStatusBar} from './ThemedStatusBar';

export type GalleryPicture = {id?: number | string; url: string; name?: string; description?: string};

export type GalleryPageParams = {
  /** Selects the images from the store, so that the page shows changes immediately. */
  imagesSelectFunc: (state: RootState) => {data?: readonly GalleryPicture[]} | undefined;
  /**
   * Counts from 0, and is 0 if omitted. The header shows one more: index 2 of 5 pictures reads
   * `3/5`.
   */
  selectIndex?: number;
  /**
   * Not used for the display; it is only handed on to `handleEditFunc`.
   */
  plantId?: number | string;
  /**
   * Receives the picture under other field names: `url` becomes `path`, `description` becomes
   * `desc` and `id` becomes `imageId`.
   */
  handleEditFunc?: (picture: {
    path: string;
    name?: string;
    desc?: string;
    plantId?: number | string;
    imageId?: number | string;
  }) => void;
  handleRemoveFunc?: (id: number | string) => void;
};

/**
 * Milliseconds. If the page closed immediately, the second tap of a double tap would press a control of the previous
 * screen.
 */
const CLOSE_DELAY = 250;

/**
 * One shared array instead of a new `[]` in each render, so that the viewer gets the same
 * `pictures` as long as there are none.
 */
const NO_PICTURES: readonly GalleryPicture[] = [];

/** Shows images, such as those of a plant, one at a time. The user can edit and delete them. */
export function GalleryPage({navigation, route}: ScreenProps<GalleryPageParams>) {
  const {imagesSelectFunc, selectIndex = 0, plantId, handleEditFunc, handleRemoveFunc} = route.params;
  const pictures = useAppSelector(state => imagesSelectFunc(state)?.data) ?? NO_PICTURES;
  // `selectIndex` counts only for the first render; from then on the viewer sets the index.
  const [index, setIndex] = useState(selectIndex);
  // Undefined if the list has no entry at `index`, for example while it is empty. The title is
  // then empty, and edit and remove do nothing.
  const picture = pictures[index];
  const {bottom} = useInsets();

  const edit = () => {
    if (!picture) return;
    const {id, url, name, description} = picture;
    handleEditFunc?.({path: url, name, desc: description, plantId, imageId: id});
  };
  // A picture without an id is not passed on, because the handler gets nothing but the id.
  const remove = () => {
    if (picture?.id) handleRemoveFunc?.(picture.id);
  };
  const openMenu = () =>
    showModalBottomMenu({
      menuEntitys: [
        {icon: 'edit', text: i18nt('photo_action_1'), action: edit},
        {icon: 'a-cleanup', text: i18nt('all14'), action: remove},
      ],
      // Each menu entry carries its own function, so a new entry needs no further case here.
      onItemClicked: ({item}) => item.action(),
    });

  const [isClosing, setClosing] = useState(false);
  // The cleanup stops the timer if the page goes away within the 250 milliseconds; otherwise
  // `goBack` would still run and could close a further screen. A second tap sets the same value
  // again and so starts no second timer.
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(() => navigation.goBack(), CLOSE_DELAY);
    return () => clearTimeout(timer);
  }, [isClosing, navigation]);

  // Has no dependency list on purpose: `openMenu` reaches `picture` through `edit` and `remove`,
  // so the header needs the function of the latest render. With an older one, the menu could act
  // on a picture that is no longer shown.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: picture?.name ?? '',
      headerLeft: () => <Position>{`${index + 1}/${pictures.length}`}</Position>,
      headerRight: () => <MoreButton onPress={openMenu} />,
    });
  });

  return (
    <View style={CommonStyles.containerWhite}>
      <ThemedStatusBar color={ColorPalette.galleryBgColor} />
      <ZoomViewer
        pictures={pictures}
        index={index}
        onIndexChange={setIndex}
        onPress={() => setClosing(true)}
        onLongPress={openMenu}
        style={styles.viewer}
      />
      <View style={styles.description}>
        <ScrollView contentContainerStyle={[styles.text, {paddingBottom: spacing.s16 + bottom}]}>
          <SubText t14 color={ColorPalette.white}>
            {picture?.description}
          </SubText>
        </ScrollView>
      </View>
    </View>
  );
}

const Position = ({children}: {children: string}) => (
  <SubText t16 color={ColorPalette.white} style={CommonStyles.xMarginLeft}>
    {children}
  </SubText>
);

const MoreButton = ({onPress}: {onPress: () => void}) => (
  <IconButton
    icon="more"
    label={i18nt('plant_detail108')}
    size={scaleSize(20)}
    iconProps={{color: ColorPalette.white}}
    containerStyle={CommonStyles.xMarginRight}
    onPress={onPress}
  />
);

/**
 * The viewer and the description divide the height 7 to 3. A longer description scrolls within its
 * share instead of making the picture smaller.
 */
const styles = StyleSheet.create({
  viewer: {flex: 7},
  description: {flex: 3, backgroundColor: ColorPalette.black},
  text: {padding: spacing.s16},
});
