/** The tags of one plant: a press takes one off, another page makes new ones. */
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {PostType, usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {Constant} from '@/foundation/config/constant';
import {ControlCode, PermissionType} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {beforeValue} from '@/foundation/i18n/joints';
import {checkIsHasInnerPermission4B, checkIsHasPermission4BOrC} from '@/rights/permissions';
import {useAppSelector} from '@/store/hooks';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';
import {useAsk} from '@/store/useAsk';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PageEnd} from '@/ui/lists/PageEnd';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {AddTag, SelectedTag, tagRow} from './TagChips';

type PlantTagsParams = {plantId: PlantId; post?: PostBack<PlantTag['id']>};

const {TAG_MAX} = Constant.PLANT;

export function PlantTagsEditMainPage({navigation, route}: ScreenProps<PlantTagsParams>) {
  const {plantId} = route.params;
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  // Most plants come from the list, which knows their tags already, and hears of each change.
  const listed = useAppSelector(
    ({monitorList}) => monitorList.plantList.find(({id}) => String(id) === String(plantId))?.tags,
  );
  const [loaded, setLoaded] = useState<PlantTag[]>();
  const tags = listed ?? loaded;

  const ask = useAsk();
  const {save: add, isSaving: isAdding} = useSave('EFFECT/ADD_TAG_4_PLANT');
  const {save: takeOff, isSaving: isTakingOff} = useSave('EFFECT/REMOVE_TAG_4_PLANT');
  const isChanging = isAdding || isTakingOff;

  const show = (_isDone: boolean, present?: PlantTag[]) => present && setLoaded(present);
  const load = () => ask('EFFECT/GET_TAG_4_PLANT', {plantId}, show);
  const begin = useEffectEvent(load);
  useEffect(() => begin(), []);
  // The page that gives the plant a further one offers them.
  const mayList = checkIsHasInnerPermission4B(PermissionType.MANAGE_TAG_LIST, codeList);
  const {reload: loadOptions} = useAnswer('EFFECT/GET_ALL_TAG_4_PLANT', mayList ? {} : undefined);

  usePostBack<PostBack<PlantTag['id']>>(route, ({type, curParams}) => {
    if (type !== PostType.ADD_TAG_4_PLANT || !curParams) return;
    if (tags && tags.length >= TAG_MAX) {
      showToast(interpolate(i18nt('planttageditmainpage_5'), TAG_MAX));
    } else {
      add({plantId, tagIds: [curParams]}, show);
    }
  });

  const remove = (removed: PlantTag[]) =>
    takeOff(
      {plantId, tagIds: removed.map(({id}) => id), left: tags?.filter(tag => !removed.includes(tag))},
      show,
    );
  const confirmClearing = () =>
    tags?.length &&
    Dialog.showConfirmDialogOrigin({
      title: i18nt('plant_tag_edit_tips_2'),
      content: i18nt('plant_tag_edit_tips_3'),
      positiveClickStr: i18nt('plant_tag_edit_tips_4'),
      positiveClick: () => remove(tags),
      negativeClickStr: i18nt('plant_tag_edit_tips_5'),
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  const refresh = () => {
    load();
    loadOptions();
  };

  const isAddingAllowed = checkIsHasPermission4BOrC(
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
      <LightStatusBar />
      <FrozenArea isFrozen={isChanging} style={[styles.panel, isChanging && styles.busy]}>
        <View style={styles.heading}>
          <SubText t15 accessibilityRole="header" style={styles.title}>
            {beforeValue(i18nt('planttageditmainpage_2'))}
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
          {tags && tags.length < TAG_MAX && isAddingAllowed && (
            <AddTag
              onPress={() =>
                navigation.push('TagAddMainPage', {
                  type: PostType.ADD_TAG_4_PLANT,
                  plantId,
                  taken: tags.map(({id}) => id),
                })
              }
            />
          )}
          {tags?.length === 0 && !isAddingAllowed && (
            <SubText t14 color={ColorPalette.textContentColor}>
              {i18nt('planttageditmainpage_4')}
            </SubText>
          )}
        </View>
      </FrozenArea>
      <PageEnd />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: {marginTop: spacing.s8, backgroundColor: ColorPalette.white},
  heading: {flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.s16},
  title: {flex: 1},
  clear: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
  busy: {opacity: 0.6},
  off: {opacity: 0.4},
  chips: {...tagRow, paddingTop: spacing.s4, paddingBottom: spacing.s20},
});
