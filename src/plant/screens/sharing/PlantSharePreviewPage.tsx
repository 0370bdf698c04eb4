/*
 * Loads a plant on focus, previews its card and shares that card as an image from a button in the
 * navigation header. The ref around the card connects the two, since the header is rendered
 * outside this tree.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {shareScreenshot} from '@/common/phone/shareScreenshot';
import {i18nt} from '@/foundation/i18n/i18n';
import {getPlantDetailData} from '@/plant/plantActions';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing, touchTarget} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {IconButton} from '@/ui/widgets/IconButton';
import {usePlantDetail} from '../usePlantDetail';
import {PlantShareCard} from './PlantShareCard';

/** A preview of the card that the user shares as an image. */
export function PlantSharePreviewPage({navigation, route}: ScreenProps<{plantId?: PlantId}>) {
  const dispatch = useAppDispatch();
  const {plantId: openPlantId, name} = usePlantDetail('plantId', 'name');
  // The route parameter wins over the plant that is already open. With neither, nothing is loaded.
  const plantId = route.params?.plantId ?? openPlantId;
  const card = useRef<View>(null);
  const [isSharing, setSharing] = useState(false);

  // Without useCallback, each render of the focused page would dispatch another load.
  useFocusEffect(
    useCallback(() => {
      if (plantId) dispatch(getPlantDetailData(plantId, true));
    }, [dispatch, plantId]),
  );

  const share = () => {
    // Disables the button while a capture runs. The reset in finally also covers a failure, so the
    // user can retry.
    setSharing(true);
    shareScreenshot(card, name ?? '')
      // Cancelling may also be reported as an error.
      .catch((failure: unknown) => console.warn('The image of the plant was not shared.', failure))
      .finally(() => setSharing(false));
  };

  // Has no dependency list on purpose: each render replaces the button, so it sees the current
  // isSharing and name.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="share"
          label={i18nt('plant_more_5')}
          iconProps={{size: spacing.s20}}
          containerStyle={styles.share}
          disabled={isSharing}
          onPress={share}
        />
      ),
    });
  });

  // Android may drop a view that only does layout, so collapsable={false} keeps one for the ref to
  // capture. BottomInset stays outside the image.
  return (
    <ScrollView style={CommonStyles.container}>
      <View ref={card} collapsable={false} style={CommonStyles.container}>
        <PlantShareCard />
      </View>
      <BottomInset />
    </ScrollView>
  );
}

const styles = StyleSheet.create({share: {width: touchTarget, height: touchTarget}});
