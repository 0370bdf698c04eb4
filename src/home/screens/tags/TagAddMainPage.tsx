/** Makes a new tag and hands its id to the page that opened this one. */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {postBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {addTag} from '@/home/tagActions';
import {useAppDispatch} from '@/store/hooks';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {FormField} from '@/ui/widgets/FormField';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';

const {TEXT_LENGTH_MAX} = Constant.INPUT;

export function TagAddMainPage({navigation, route}: ScreenProps<{type: PostTypeValue}>) {
  const {type} = route.params;
  const dispatch = useAppDispatch();
  const [name, setName] = useState('');

  const save = () => {
    const trimmed = name.trim();
    if (trimmed === '') return;
    dispatch(addTag(trimmed, (ok, id) => ok && postBack(navigation, {type, curParams: id})));
  };
  useLayoutEffect(() =>
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton
          title={i18nt('all12')}
          color={name === '' ? ColorPalette.white75 : ColorPalette.white}
          onPress={save}
        />
      ),
    }),
  );

  return (
    <KeyboardAwareScroll style={styles.page}>
      <LightStatusBar />
      <FormField
        accessibilityLabel={i18nt('tagaddmainpage_1')}
        autoFocus
        multiline
        numberOfLines={5}
        // The name of a tag has one line, however long. Browsers know no `submitBehavior`.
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
    </KeyboardAwareScroll>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: ColorPalette.white},
  field: {
    height: scaleSize(120),
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s16,
    textAlignVertical: 'top',
  },
  counter: {alignItems: 'flex-end', paddingHorizontal: spacing.s16, paddingVertical: spacing.s8},
});
