import {ScrollView, StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import normalPicture from '@/resources/assets/icon_notice_normal.png';
import maintenancePicture from '@/resources/assets/icon_notice_om.png';
import upgradePicture from '@/resources/assets/icon_notice_upgrade.png';
import type {Announcement} from '@/store/slices/common';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, SCREEN_HEIGHT, SCREEN_WIDTH, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {DialogTitle} from '@/ui/dialogs/DialogTitle';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {useDialogVisibility} from '@/ui/dialogs/useDialogVisibility';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {NoticeWebContent} from './NoticeWebContent';

type Texts = Pick<
  Announcement,
  'type' | 'title' | 'content' | 'richContent' | 'buttonName' | 'subButtonName'
>;

type ModalNoticeProps = Partial<Texts> & {
  visible?: boolean;
  onClickAction?: () => void;
  onSubClickAction?: () => void;
  onClose?: () => void;
  /** Called when a button has hidden the dialog. */
  onDismiss?: () => void;
  /** Hides the dialog before calling `onClickAction` or `onSubClickAction`. The default is true. */
  autoDismissAfterClickActionButton?: boolean;
};

const images: Record<string, number | undefined> = {
  MAINTENANCE: maintenancePicture,
  UPGRADE: upgradePicture,
};

/** A dialog with an announcement of the service. */
export function ModalNotice({
  visible,
  type = '',
  title,
  content,
  richContent,
  buttonName,
  subButtonName,
  onClickAction,
  onSubClickAction,
  onClose,
  onDismiss,
  autoDismissAfterClickActionButton = true,
}: ModalNoticeProps) {
  const [isShown, hide] = useDialogVisibility(visible);

  const dismiss = () => {
    hide();
    onDismiss?.();
  };
  const dismissAndCall = (action?: () => void) => () => {
    if (autoDismissAfterClickActionButton) dismiss();
    action?.();
  };
  const close = () => {
    dismiss();
    onClose?.();
  };

  return (
    <ModalFrame visible={isShown} label={title}>
      <View style={styles.card}>
        <SubImage source={images[type] ?? normalPicture} resizeMode="cover" style={styles.picture} />
        <DialogTitle numberOfLines={2} style={styles.title}>
          {title}
        </DialogTitle>
        {richContent ? (
          <NoticeWebContent html={richContent} title={title} />
        ) : (
          <ScrollView showsVerticalScrollIndicator={false} style={styles.content}>
            <SubText t14 color={ColorPalette.textContentColor} style={styles.text}>
              {content}
            </SubText>
          </ScrollView>
        )}
        <View style={styles.buttons}>
          {subButtonName ? (
            <NoticeButton isSecondary title={subButtonName} onPress={dismissAndCall(onSubClickAction)} />
          ) : null}
          <NoticeButton
            title={buttonName || i18nt('comfirm_54_1_1')}
            onPress={dismissAndCall(onClickAction)}
          />
        </View>
      </View>
      <IconButton
        icon="remove"
        label={getAccessibilityLabel('close')}
        size={scaleSize(32)}
        iconProps={{color: ColorPalette.white}}
        containerStyle={styles.close}
        onPress={close}
      />
    </ModalFrame>
  );
}

type NoticeButtonProps = {title: string; isSecondary?: boolean; onPress: () => void};

const NoticeButton = ({title, isSecondary = false, onPress}: NoticeButtonProps) => (
  <SubTouchableOpacity
    activeOpacity={0.7}
    onPress={onPress}
    style={[styles.button, isSecondary && styles.quietButton]}
  >
    <SubText
      t14
      numberOfLines={2}
      color={isSecondary ? ColorPalette.f515561 : ColorPalette.white}
      style={styles.buttonText}
    >
      {title}
    </SubText>
  </SubTouchableOpacity>
);

const WIDTH = 0.8 * SCREEN_WIDTH;

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: WIDTH,
    maxHeight: 0.7 * SCREEN_HEIGHT,
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  picture: {width: WIDTH, height: 0.32 * WIDTH},
  title: {
    marginTop: spacing.s32,
    marginBottom: spacing.s24,
    marginHorizontal: spacing.s16,
    textAlign: 'center',
  },
  content: {flexGrow: 0, flexShrink: 1, marginHorizontal: spacing.s16, marginBottom: spacing.s16},
  text: {lineHeight: setFontSize(21)},
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s16,
    height: scaleSize(80),
    marginBottom: spacing.s8,
    paddingHorizontal: spacing.s16,
  },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '60%',
    height: scaleSize(48),
    paddingHorizontal: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ThemePalette.themeColor,
  },
  quietButton: {
    borderWidth: 1,
    borderColor: ColorPalette.fC1C5CF,
    backgroundColor: ColorPalette.fF6F6F8,
  },
  buttonText: {fontWeight: '500', textAlign: 'center'},
  close: {alignSelf: 'center', marginTop: spacing.s20},
});
