/** A menu at the bottom of the screen. Its last option cancels. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {isiOS, scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {closeDialog, showOverlay} from '@/ui/dialogs/overlay';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Callers can add fields, such as `type`, to identify the selected option. */
export type ActionSheetOption = {desc: string; color?: string};

type ActionSheetProps<Option extends ActionSheetOption> = {
  title?: string;
  options: readonly Option[];
  onPress: (index: number) => void;
};

/**
 * A function, so that the texts are looked up each time a menu opens. `as const` keeps each `type`
 * literal, which lets callers compare it safely by type. The cancel entry has to stay last.
 */
export const ChoosePhotoActionSheetEntity = () =>
  [
    {type: 'album', desc: i18nt('actionsheethelper_6')},
    {type: 'camera', desc: i18nt('actionsheethelper_7')},
    {type: 'cancel', desc: i18nt('all13')},
  ] as const;

export type PhotoSourceOption = ReturnType<typeof ChoosePhotoActionSheetEntity>[number];

type SheetRequest<Option> = {
  /** The default is the camera and the photo library. */
  options?: readonly Option[];
  /**
   * Also called when the user cancels, with the last index: 2 for the default options. Callers
   * have to recognise that option themselves.
   */
  onItemClicked?: (index: number, option: Option, otherInfo: unknown) => void;
  /** Passed to `onItemClicked`. */
  otherInfo?: unknown;
  title?: string;
  /**
   * Called after every choice, not only after cancelling, and before `onItemClicked`.
   */
  onDismiss?: () => void;
};

/** Milliseconds. On an iPhone, nothing else can open while the menu is closing. */
const CLOSING_TIME = 500;

/**
 * Returns at once; the choice arrives through the callbacks. The cast of the default options hides
 * their type from the compiler, so whoever names another `Option` has to pass `options` too.
 */
export function showActionSheet<Option extends ActionSheetOption = PhotoSourceOption>({
  options = ChoosePhotoActionSheetEntity() as readonly ActionSheetOption[] as readonly Option[],
  onItemClicked,
  otherInfo = '',
  title,
  onDismiss,
}: SheetRequest<Option>) {
  const select = (index: number) => {
    closeDialog();
    onDismiss?.();
    // Undefined if the list is empty: the cancel index is then -1, and only `onDismiss` is called.
    const option = options[index];
    const notifyCaller = () => option && onItemClicked?.(index, option, otherInfo);
    if (isiOS()) setTimeout(notifyCaller, CLOSING_TIME);
    else notifyCaller();
  };
  showOverlay(<ActionSheet title={title} options={options} onPress={select} />);
}

/**
 * Draws the last option apart from the others, below a gap. With three options, rows 0 and 1 stand
 * above the gap and row 2 below it; with a single option, only the cancel row remains.
 */
export function ActionSheet<Option extends ActionSheetOption>({
  title,
  options,
  onPress,
}: ActionSheetProps<Option>) {
  const {bottom} = useInsets();
  const cancelIndex = options.length - 1;
  // Leaving by the backdrop or the back key reports the same index as a press on the last row, so
  // the caller hears of each way out.
  const cancel = () => onPress(cancelIndex);

  // The index is passed in because it is what `onPress` reports. The cancel row comes from a slice
  // of its own, where counting would start again at 0.
  const row = ({desc, color}: Option, index: number) => (
    <SubTouchableOpacity
      key={index}
      // The first option has no line above it, unless there is a title.
      style={[styles.row, (index > 0 || !!title) && styles.line]}
      onPress={() => onPress(index)}
    >
      <SubText t16 color={color ?? ColorPalette.textTitleColor} numberOfLines={1}>
        {desc}
      </SubText>
    </SubTouchableOpacity>
  );

  return (
    <ModalFrame placement="bottom" label={title} onPressBackdrop={cancel} onBackKey={cancel}>
      <View style={[styles.sheet, {paddingBottom: bottom}]}>
        {!!title && (
          <SubText t16 color={ColorPalette.textContentColor} style={styles.title}>
            {title}
          </SubText>
        )}
        {options.slice(0, cancelIndex).map(row)}
        <View style={styles.gap} />
        {options.slice(cancelIndex).map(option => row(option, cancelIndex))}
      </View>
    </ModalFrame>
  );
}

/**
 * A row grows with the screen through `scaleSize(52)`, but never gets lower than `touchTarget`.
 */
const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  title: {textAlign: 'center', margin: spacing.s16},
  row: {
    minHeight: Math.max(touchTarget, scaleSize(52)),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
  },
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: ColorPalette.divideLine},
  gap: {height: spacing.s8, backgroundColor: ColorPalette.backgroundColor},
});
