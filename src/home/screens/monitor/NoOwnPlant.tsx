/** The plant list of a person who has no plant yet. A data logger nearby can be reached all the same. */
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {scanForLocalMode} from '@/domain/devices/openScanner';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import home from '@/resources/assets/ic_plant_list_empty1.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The link depends on `IS_NEED_LOCAL_MODE`; without it only the picture and its text remain.
 * `scanForLocalMode` receives the navigation object, and `void` marks its result as deliberately
 * ignored, so nothing here waits for the scan.
 */
export const NoOwnPlant = ({navigation}: {navigation: Navigation}) => (
  <View>
    <View style={styles.picture}>
      <EmptyView imgSource={home} text={i18nt('plantsearchpage_4')} bgColor={ColorPalette.transparent} />
    </View>
    {Constant.IS_NEED_LOCAL_MODE && (
      <SubTouchableOpacity style={styles.link} onPress={() => void scanForLocalMode(navigation)}>
        <SubText t15 theme>
          {i18nt('local_mode_connect')}
        </SubText>
      </SubTouchableOpacity>
    )}
  </View>
);

/**
 * The fixed height of the picture keeps the link directly below it. The link has a minimum height
 * of `touchTarget`, because its single line of text would be a small area to hit.
 */
const styles = StyleSheet.create({
  picture: {height: scaleSize(196)},
  link: {
    minHeight: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
  },
});
