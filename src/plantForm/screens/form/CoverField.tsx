/** The picture of the plant: taken or chosen, uploaded at once, and shown as a thumbnail. */
import {StyleSheet, View} from 'react-native';
import {choosePicture} from '@/common/phone/pictures';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_UPLOAD_IMAGE} from '@/store/actionTypes';
import {useAsk} from '@/store/useAsk';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {Divider} from '@/ui/widgets/Divider';
import {FieldTitle, type FieldLook} from '@/ui/widgets/FieldTitle';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** The shape of the covers in lists. */
const coverSize = {width: 800, height: 400};

type CoverFieldProps = FieldLook & {
  /** Where the picture is stored; empty without one. */
  address: string;
  onChange: (address: string) => void;
};

export function CoverField({hasLine, address, onChange, ...title}: CoverFieldProps) {
  const ask = useAsk();
  const sides = {marginHorizontal: title.mustInputWidth};

  const renew = async () => {
    const picture = await choosePicture(coverSize);
    if (!picture) return;
    ask(REQUEST_UPLOAD_IMAGE, {...picture, isShowLoading: true}, (ok, stored) => {
      if (ok && stored?.url) onChange(stored.url);
      else showToast(i18nt('uploadimage_2'));
    });
  };

  return (
    <View>
      <SubTouchableOpacity aria-label={title.title} onPress={() => void renew()} style={styles.row}>
        <FieldTitle {...title} style={styles.title} />
        <SubImage
          source={{uri: address}}
          defaultSource={parsePlantDefaultCover()}
          resizeMode="cover"
          style={styles.picture}
        />
        <Icon
          name="arrow-into"
          size={scaleSize(18)}
          color={ColorPalette.fC9CACA}
          style={{marginRight: title.mustInputWidth}}
        />
      </SubTouchableOpacity>
      {hasLine && <Divider style={sides} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.s8},
  title: {flex: 1},
  picture: {
    width: scaleSize(48),
    height: scaleSize(48),
    marginRight: spacing.s8,
    borderRadius: radius.small,
  },
});
