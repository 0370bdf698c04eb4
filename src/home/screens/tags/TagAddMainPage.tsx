/*
 * Offers two ways to give a plant a tag, both fed by one text field. The text is the name of a new
 * tag, and also filters the existing tags below the field. Saving sends the name with the plant's
 * id and closes the page once that succeeds. A press on an existing tag saves nothing here:
 * `postBack` returns its id to the page that opened this one.
 */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import {postBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';
import {useSave} from '@/store/useSave';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {FormField} from '@/ui/widgets/FormField';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {AddTag, tagRowStyle} from './TagChips';

const {TEXT_LENGTH_MAX} = Constant.INPUT;

type TagAddParams = {
  /**
   * Sent back unchanged with the chosen id, so that the previous page can recognize the result.
   */
  type: PostTypeValue;
  plantId: PlantId;
  /** The ids of the tags that the plant already has. */
  assignedTagIds?: PlantTag['id'][];
};

/**
 * Adds a tag to a plant. A new tag is created and added here. The id of an existing one is returned to the previous
 * page, which adds it.
 */
export function TagAddMainPage({navigation, route}: ScreenProps<TagAddParams>) {
  const {type, plantId, assignedTagIds = []} = route.params;
  const allTags = useAppSelector(state => state.monitorList.plantTagList);
  const [name, setName] = useState('');
  // Only used for the search. The saved name keeps its capital letters.
  const searchText = name.trim().toLowerCase();
  // Typing " Roof" finds "West roof", as both sides are compared in lower case and without the
  // outer spaces of the input. If the field contains only spaces, all tags that the plant does not
  // have yet are listed, because every title contains an empty text.
  const matchingTags = allTags.filter(
    ({key, title}) => !assignedTagIds.includes(key) && title.toLowerCase().includes(searchText),
  );

  const {save: addTag, isSaving} = useSave('EFFECT/ADD_TAG');
  // Called by the header button and the return key. A name of only spaces is not sent. After a
  // failure the page stays open with the text, so the user can try again.
  const save = () => {
    const trimmed = name.trim();
    if (trimmed !== '') addTag({name: trimmed, plantId}, ok => ok && closePage(navigation, route));
  };
  // Has no dependency list on purpose: the header button has to get the `save` of the latest
  // render. With an empty list it would keep the first one, which only knows the initial name. A
  // layout effect updates the header before the new state is painted.
  useLayoutEffect(() =>
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton
          title={i18nt('all12')}
          color={name === '' ? ColorPalette.white75 : ColorPalette.white}
          isBusy={isSaving}
          onPress={save}
        />
      ),
    }),
  );

  // The list of existing tags, including its heading, disappears when no tag matches. The whole
  // form is disabled while a new tag is being saved, so an existing one cannot be chosen at the
  // same time.
  return (
    <KeyboardAwareScroll style={styles.page}>
      <ThemedStatusBar />
      <DisabledArea isDisabled={isSaving}>
        <FormField
          accessibilityLabel={i18nt('tagaddmainpage_1')}
          autoFocus
          multiline
          numberOfLines={5}
          // The return key saves the tag instead of adding a line. `submitBehavior` would have no effect in browsers.
          blurOnSubmit
          returnKeyType="done"
          placeholder={i18nt('tagaddmainpage_3')}
          maxLength={TEXT_LENGTH_MAX}
          value={name}
          onChangeText={setName}
          onSubmitEditing={save}
          style={[LabelFont.font15, styles.field]}
        />
        <View style={styles.counter}>
          <SubText t12 color={ColorPalette.textContentColor}>
            <SubText t12 theme>
              {name.length}
            </SubText>
            {`/${TEXT_LENGTH_MAX}`}
          </SubText>
        </View>
        <HorizontalSeparator />
        {matchingTags.length > 0 && (
          <View role="group" aria-label={i18nt('planttageditmainpage_2')}>
            <SubText t14 color={ColorPalette.textContentColor} style={styles.heading}>
              {i18nt('planttageditmainpage_2')}
            </SubText>
            <View style={tagRowStyle}>
              {matchingTags.map(({key, title}) => (
                <AddTag
                  key={key}
                  value={title}
                  onPress={() => postBack(navigation, {type, curParams: key})}
                />
              ))}
            </View>
          </View>
        )}
      </DisabledArea>
    </KeyboardAwareScroll>
  );
}

/**
 * The field has a fixed height for several lines. Android would center the text vertically without
 * `textAlignVertical`.
 */
const styles = StyleSheet.create({
  page: {backgroundColor: ColorPalette.white},
  field: {
    height: scaleSize(120),
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s16,
    textAlignVertical: 'top',
  },
  heading: {paddingHorizontal: spacing.s16, paddingVertical: spacing.s12},
  counter: {alignItems: 'flex-end', paddingHorizontal: spacing.s16, paddingVertical: spacing.s8},
});
