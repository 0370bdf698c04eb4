/*
 * Builds an empty state from a picture with a text and up to two ways to go on. The link for a new
 * plant depends on what `useOpenNewPlantForm` returns, and the part for the local mode on a
 * configuration constant. If neither applies, just the picture and its text remain.
 */
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {openLocalModeScanner} from '@/domain/devices/openScanner';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {useOpenNewPlantForm} from '@/home/useOpenNewPlantForm';
import home from '@/resources/assets/ic_plant_list_empty1.png';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * Shown to personal accounts without a plant, with links that create a plant and that connect to a nearby data
 * logger.
 */
export function EmptyPersonalPlantList({navigation}: {navigation: Navigation}) {
  // Can be falsy, in which case the link is left out instead of shown without effect. The hook
  // still runs on each render, as hooks must not be called conditionally.
  const createPlant = useOpenNewPlantForm(navigation);
  // `void` discards the result of `openLocalModeScanner`, so the press handler returns nothing and
  // does not wait for the scanner.
  return (
    <View>
      <EmptyView
        imgSource={home}
        text={i18nt('plant_list_empty_tips1')}
        bgColor={ColorPalette.transparent}
        style={styles.picture}
      />
      {createPlant && <Link title={i18nt('plant_create')} onPress={createPlant} />}
      {Constant.IS_NEED_LOCAL_MODE && (
        <>
          <SubText t15 color={ColorPalette.textContentColor} style={styles.sentence}>
            {i18nt('plant_list_empty_tips2')}
          </SubText>
          <Link title={i18nt('local_mode_connect')} onPress={() => void openLocalModeScanner(navigation)} />
        </>
      )}
    </View>
  );
}

const Link = ({title, onPress}: {title: string; onPress: () => void}) => (
  <SubTouchableOpacity style={styles.link} onPress={onPress}>
    <SubText t15 theme>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * `minHeight` gives a link with one line of text the full height of a touch target.
 */
const styles = StyleSheet.create({
  // Keeps the links directly below the image. By default `EmptyView` fills the available height.
  picture: {flexGrow: 0, flexBasis: 'auto'},
  sentence: {paddingTop: spacing.s12, paddingHorizontal: spacing.s16, textAlign: 'center'},
  link: {
    minHeight: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
  },
});
