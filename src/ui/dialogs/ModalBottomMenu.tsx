/*
 * Shows a bottom sheet with a sideways scrolling row of icon entries and a cancel button, either
 * as a component within a screen or as an overlay opened by a function. A press on an entry or on
 * cancel first hides the sheet and then calls the matching handler. The opening function wraps
 * both handlers so that the overlay is closed, too, before the caller's code runs.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useInsets} from '@/ui/useInsets';
import {useDialogVisibility} from './useDialogVisibility';

/**
 * `text` is shown as it is, so it must already be translated.
 */
export type MenuEntity = {icon: IconName; text: string};

export type ModalBottomMenuProps<Entity extends MenuEntity> = {
  /**
   * Without entries, the row is left out and the sheet consists of the cancel button alone.
   */
  menuEntitys?: readonly Entity[];
  onItemClicked?: (clicked: {item: Entity; index: number}) => void;
  onCancel?: () => void;
  visible?: boolean;
};

/** A sheet with a row of icons for the actions on the current item, such as a photo. */
export function ModalBottomMenu<Entity extends MenuEntity>({
  menuEntitys = [],
  onItemClicked,
  onCancel,
  visible,
}: ModalBottomMenuProps<Entity>) {
  const [isShown, hide] = useDialogVisibility(visible);
  // The bottom inset is added to the padding of the cancel button instead of lying below the
  // sheet, so the white background reaches the edge of the screen and the touch area grows with
  // it.
  const {bottom} = useInsets();
  return (
    <ModalFrame visible={isShown} placement="bottom" label={i18nt('plant_detail108')}>
      <View style={styles.sheet}>
        {menuEntitys.length > 0 && (
          <ScrollView
            horizontal
            directionalLockEnabled
            bounces={false}
            showsHorizontalScrollIndicator={false}
            style={styles.entries}
          >
            {menuEntitys.map((item, index) => (
              <SubTouchableOpacity
                key={index}
                style={styles.entry}
                onPress={() => {
                  hide();
                  onItemClicked?.({item, index});
                }}
              >
                <Icon name={item.icon} size={scaleSize(30)} color={ColorPalette.f515561} />
                <SubText style={[LabelFont.font12_f92959C, styles.text]}>{item.text}</SubText>
              </SubTouchableOpacity>
            ))}
          </ScrollView>
        )}
        <SubTouchableOpacity
          style={[styles.cancel, {paddingBottom: spacing.s16 + bottom}]}
          onPress={() => {
            hide();
            onCancel?.();
          }}
        >
          <SubText style={LabelFont.font15}>{i18nt('all13')}</SubText>
        </SubTouchableOpacity>
      </View>
    </ModalFrame>
  );
}

/** Both handlers run once the menu has closed, so they may open another dialog. */
export function showModalBottomMenu<Entity extends MenuEntity>({
  menuEntitys = [],
  onItemClicked,
  onCancel,
  ...menu
}: ModalBottomMenuProps<Entity>) {
  // Closing comes first because `OverlayHost` has a single place for a shown element. In the
  // reverse order, `closeDialog` would take away a dialog that the handler has just opened.
  const choose: typeof onItemClicked = clicked => {
    closeDialog();
    onItemClicked?.(clicked);
  };
  const cancel = () => {
    closeDialog();
    onCancel?.();
  };
  // The remaining options come last, so a `visible` passed by the caller overrides the `visible`
  // set here.
  showOverlay(
    <ModalBottomMenu visible menuEntitys={menuEntitys} onItemClicked={choose} onCancel={cancel} {...menu} />,
  );
}

/**
 * `flexGrow: 0` keeps the scroll view as high as its entries. Its thick lower border is the grey
 * band that separates them from the cancel button.
 */
const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  entries: {
    flexGrow: 0,
    borderBottomWidth: spacing.s8,
    borderBottomColor: ColorPalette.fF7F7F7,
  },
  entry: {alignItems: 'center', paddingVertical: spacing.s16, paddingHorizontal: spacing.s24},
  text: {marginTop: spacing.s4, textAlign: 'center'},
  cancel: {alignItems: 'center', paddingTop: spacing.s16},
});
