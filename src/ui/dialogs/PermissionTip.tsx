/** Explains why the application is about to ask for a permission, while the system asks. */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {ButtonBar} from './ButtonBar';
import {CardText} from './CardText';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useInsets} from '@/ui/useInsets';
import {useShown} from './useShown';

export type PermissionTipProps = {
  title?: string;
  content?: string;
  icon?: IconProps['name'];
  /** In the middle of the screen instead of at its top. */
  isCenter?: boolean;
  /** The buttons exist only when both handlers are given. */
  positiveClick?: () => void;
  negativeClick?: () => void;
  positiveClickStr?: string;
  negativeClickStr?: string;
  positiveColor?: string;
  negativeColor?: string;
  visible?: boolean;
  /** Without it a tap beside the card does nothing. */
  onPressVeil?: () => void;
  onClose?: () => void;
  onDismiss?: () => void;
};

export function PermissionTip({
  title = '',
  content = '',
  icon = 'tixing',
  isCenter = false,
  positiveClick,
  negativeClick,
  visible,
  onPressVeil,
  onClose,
  onDismiss,
  ...look
}: PermissionTipProps) {
  const [isShown, hide] = useShown(visible);
  const {top} = useInsets();

  const thenClose = (handler: () => void) => () => {
    handler();
    hide();
    onClose?.();
    onDismiss?.();
  };

  return (
    <ModalFrame visible={isShown} onPressVeil={onPressVeil} label={title}>
      <View style={[styles.card, !isCenter && [styles.atTop, {marginTop: top + spacing.s12}]]}>
        <CardText>
          {title !== '' && (
            <View style={styles.title}>
              <Icon name={icon} size={scaleSize(18)} color={ThemePalette.themeColor} />
              <DialogTitle style={styles.titleText}>{title}</DialogTitle>
            </View>
          )}
          <SubText style={[LabelFont.font14_707487, styles.content]}>{content}</SubText>
        </CardText>
        {negativeClick && positiveClick && (
          <ButtonBar
            isDebounced
            negative={{
              text: look.negativeClickStr ?? i18nt('all13'),
              color: look.negativeColor,
              onPress: thenClose(negativeClick),
            }}
            positive={{
              text: look.positiveClickStr ?? i18nt('comfirm_54_1_1'),
              color: look.positiveColor,
              onPress: thenClose(positiveClick),
            }}
          />
        )}
      </View>
    </ModalFrame>
  );
}

export type PermissionTipOptions = {
  title?: string;
  content?: string;
  /** Called when the user taps the tip away. */
  onProClose?: () => void;
  /** Nothing in the tip calls it. */
  onClickAction?: () => void;
};

/**
 * Returns the function that takes the tip away. Call it when the system has its answer, and also when asking
 * failed; it leaves any dialog alone that has taken the tip's place.
 */
export function showPermissionTip({title, content, onProClose}: PermissionTipOptions): () => void {
  let end = () => {};
  const ended = new Promise<void>(resolve => {
    end = resolve;
  });
  const tapAway = () => {
    closeDialog();
    onProClose?.();
  };
  showOverlay(
    <>
      <PermissionTip visible title={title} content={content} onPressVeil={tapAway} />
      <CloseAfter ended={ended} />
    </>,
  );
  return end;
}

/** Stands beside an element of the overlay, so that the end is heard only while that element is shown. */
function CloseAfter({ended}: {ended: Promise<void>}) {
  useEffect(() => {
    let isShown = true;
    void ended.then(() => isShown && closeDialog());
    return () => {
      isShown = false;
    };
  }, [ended]);
  return null;
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    marginHorizontal: scaleSize(12),
    paddingTop: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
  },
  atTop: {marginBottom: 'auto'},
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s8,
  },
  titleText: {flex: 1, marginLeft: spacing.s8, textAlign: 'left'},
  content: {
    textAlign: 'left',
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s16,
    lineHeight: setFontSize(20),
  },
});
