/*
 * Shows the tags of a plant, and lets the user remove one, clear all or go to the page that adds
 * them. The tags come from the plant list in the store or, for a plant that is not listed there,
 * from this page's own state. Loading, adding and removing all report to `updateTags`, which fills
 * that state. An existing tag chosen on the other page comes back as an id through `usePostBack`,
 * and is saved here.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {type PostBack, PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {Constant} from '@/foundation/config/constant';
import {ControlCode, PermissionType} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {checkIsHasInnerPermission4B, checkIsHasPermission4BOrC} from '@/rights/permissions';
import {useAppSelector} from '@/store/hooks';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {BottomInset} from '@/ui/lists/BottomInset';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {AddTag, SelectedTag, tagRowStyle} from './TagChips';

type PlantTagsParams = {plantId: PlantId; post?: PostBack<PlantTag['id']>};

const {TAG_MAX} = Constant.PLANT;

/** Edits the tags of a plant. A press on a tag removes it. The "+" button opens the page that adds tags. */
export function PlantTagsEditMainPage({navigation, route}: ScreenProps<PlantTagsParams>) {
  // Compared as a string below, so that 12 and '12' find the same plant.
  const {plantId} = route.params;
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  // Most plants are also in the plant list, where their tags are already loaded, and updated after each change.
  const listedTags = useAppSelector(
    ({monitorList}) => monitorList.plantList.find(({id}) => String(id) === String(plantId))?.tags,
  );
  const [loadedTags, setLoadedTags] = useState<PlantTag[]>();
  // `undefined` means that no tags are known yet, which differs from an empty list: the heading
  // then shows a placeholder instead of 0, and neither the "+" button nor the text for a plant
  // without tags appears.
  const tags = listedTags ?? loadedTags;

  const request = useRequest();
  const {save: addTag, isSaving: isAdding} = useSave('EFFECT/ADD_TAG_4_PLANT');
  const {save: removeTags, isSaving: isRemoving} = useSave('EFFECT/REMOVE_TAG_4_PLANT');
  // Adding and removing block the panel together, so that a second change is not started from a
  // list that is about to be replaced.
  const isChanging = isAdding || isRemoving;

  // Only the tags matter here, not the success flag. A result without tags leaves the known ones
  // in place.
  const updateTags = (_isDone: boolean, newTags?: PlantTag[]) => newTags && setLoadedTags(newTags);
  const load = () => request('EFFECT/GET_TAG_4_PLANT', {plantId}, updateTags);
  // Lets the effect below run on mount only, without listing `load`, a new function in each
  // render, as a dependency.
  const loadInitially = useEffectEvent(load);
  useEffect(() => loadInitially(), []);
  // Load the tags that the user can select on the page that adds tags.
  const mayListTags = checkIsHasInnerPermission4B(PermissionType.MANAGE_TAG_LIST, codeList);
  const {reload: loadOptions} = useQuery('EFFECT/GET_ALL_TAG_4_PLANT', mayListTags ? {} : undefined);

  // The type has to match the one passed to `TagAddMainPage`, which sends it back along with the
  // id of the pressed tag. Other results are ignored.
  usePostBack<PostBack<PlantTag['id']>>(route, ({type, curParams}) => {
    if (type !== PostType.ADD_TAG_4_PLANT || !curParams) return;
    // At the limit a toast takes the place of the request.
    if (tags && tags.length >= TAG_MAX) {
      showToast(interpolate(i18nt('planttageditmainpage_5'), TAG_MAX));
    } else {
      addTag({plantId, tagIds: [curParams]}, updateTags);
    }
  });

  // Serves both a single tag and clearing. With tags a, b and c, removing b sends the id of b, and
  // a and c as the remaining tags. `includes` compares objects, so `removed` has to contain
  // entries of `tags` itself, not copies.
  const remove = (removed: PlantTag[]) =>
    removeTags(
      {
        plantId,
        tagIds: removed.map(({id}) => id),
        remainingTags: tags?.filter(tag => !removed.includes(tag)),
      },
      updateTags,
    );
  // Does nothing if there are no tags.
  const confirmClearing = () =>
    tags?.length &&
    Dialog.showConfirmDialogOrigin({
      title: i18nt('plant_tag_edit_tips_2'),
      content: i18nt('plant_tag_edit_tips_3'),
      positiveClickStr: i18nt('plant_tag_edit_tips_4'),
      // Removes the tags that were known when the dialog opened.
      positiveClick: () => remove(tags),
      negativeClickStr: i18nt('plant_tag_edit_tips_5'),
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  // Reloads the selectable tags as well, since the page that adds tags offers them.
  const refresh = () => {
    load();
    loadOptions();
  };

  // A different permission from the one for listing tags. It decides what an empty plant shows:
  // the "+" button with it, an explanatory text without it. With TAG_MAX tags neither appears.
  const mayAddTags = checkIsHasPermission4BOrC(
    accountType,
    PermissionType.MANAGE_TAG_ADD,
    codeList,
    ControlCode.NONE,
  );
  return (
    <ScrollView
      style={CommonStyles.container}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={refresh} />}
    >
      <ThemedStatusBar />
      <DisabledArea isDisabled={isChanging} style={[styles.panel, isChanging && styles.busy]}>
        <View style={styles.heading}>
          <SubText t15 accessibilityRole="header" style={styles.title}>
            {withColonAndSpace(i18nt('planttageditmainpage_2'))}
            <SubText t15 theme>
              {tags?.length ?? Constant.NO_DATA_SHOW}
            </SubText>
            {`/${TAG_MAX}`}
          </SubText>
          <SubTouchableOpacity disabled={!tags?.length} onPress={confirmClearing} style={styles.clear}>
            <SubText t14 color={ColorPalette.red} style={!tags?.length && styles.off}>
              {i18nt('planttageditmainpage_3')}
            </SubText>
          </SubTouchableOpacity>
        </View>
        <View style={styles.chips}>
          {tags?.map(tag => (
            <SelectedTag key={tag.id} value={tag.name} onPress={() => remove([tag])} />
          ))}
          {tags && tags.length < TAG_MAX && mayAddTags && (
            <AddTag
              onPress={() =>
                navigation.push('TagAddMainPage', {
                  type: PostType.ADD_TAG_4_PLANT,
                  plantId,
                  assignedTagIds: tags.map(({id}) => id),
                })
              }
            />
          )}
          {tags?.length === 0 && !mayAddTags && (
            <SubText t14 color={ColorPalette.textContentColor}>
              {i18nt('planttageditmainpage_4')}
            </SubText>
          )}
        </View>
      </DisabledArea>
      <BottomInset />
    </ScrollView>
  );
}

/**
 * `clear` keeps the height of a touch target although its text is smaller. In `chips` the paddings
 * come after `tagRowStyle`, so they win over any it sets.
 */
const styles = StyleSheet.create({
  panel: {marginTop: spacing.s8, backgroundColor: ColorPalette.white},
  heading: {flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.s16},
  title: {flex: 1},
  clear: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
  busy: {opacity: 0.6},
  off: {opacity: 0.4},
  chips: {...tagRowStyle, paddingTop: spacing.s4, paddingBottom: spacing.s20},
});
