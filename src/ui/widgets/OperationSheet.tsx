/*
 * Shows groups of operations as cards in a bottom sheet, with a cancel row below them. A press on
 * a row either runs the operation at once or stores it in state, which replaces the list with a
 * prompt. Every way out ends in `onCancel`, and the component does not hide itself: it depends on
 * the parent to remove it.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {ConfirmView} from '@/ui/dialogs/ConfirmView';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from './HorizontalSeparator';
import {SubTouchableOpacity} from './SubTouchableOpacity';

export type Operation = {
  title: string;
  isHighlight?: boolean;
  highlightColor?: string;
  onPress?: () => void;
  /**
   * The presence of this object decides whether there is a prompt, not its contents: an empty
   * object opens one too.
   */
  confirmContent?: {title?: string; content?: string; confirmText?: string; cancelText?: string};
};

/**
 * Each inner array becomes one card, with separators between its rows. The lists have no ids, so
 * rows and cards are keyed by their position.
 */
type OperationSheetProps = {operationList: readonly (readonly Operation[])[]; onCancel: () => void};

/**
 * A sheet with further operations of a page. An operation with `confirmContent` opens a prompt before it runs. The
 * parent renders the sheet while it is open, and removes it in `onCancel`.
 */
export function OperationSheet({operationList, onCancel}: OperationSheetProps) {
  // Undefined while the list is shown. Once set, it selects the prompt and supplies its texts and
  // its action.
  const [operationToConfirm, setOperationToConfirm] = useState<Operation>();
  const insets = useInsets();

  // Without `confirmContent` the operation runs first and the sheet closes after it, so "Edit"
  // gives `edit`, `closed`. A confirmed operation has the opposite order, see `negativeClick`.
  const choose = (operation: Operation) => {
    if (operation.confirmContent) {
      setOperationToConfirm(operation);
      return;
    }
    operation.onPress?.();
    onCancel();
  };
  // Serves the back key and both buttons of the prompt. It leaves the whole sheet rather than
  // returning to the list. The state is reset as well, so that a parent that keeps the component
  // mounted gets the list again, not the old prompt.
  const closePrompt = () => {
    setOperationToConfirm(undefined);
    onCancel();
  };

  // The prompt has another `key` than the sheet, so that it is mounted as a new dialog, which ignores taps for 300 ms.
  // Otherwise the second tap of a double tap on an operation could confirm it.
  if (operationToConfirm) {
    // In `ConfirmView` the "negative" button is the one that confirms here, and the "positive" one
    // cancels. Swapping the two handlers to match their names would run the operation on a press
    // on `cancelText`.
    return (
      <ModalFrame key="question" onBackKey={closePrompt} label={operationToConfirm.confirmContent?.title}>
        <ConfirmView
          title={operationToConfirm.confirmContent?.title}
          content={operationToConfirm.confirmContent?.content}
          negativeClickStr={operationToConfirm.confirmContent?.confirmText}
          negativeColor={ThemePalette.themeColor}
          negativeClick={() => {
            // The sheet closes before the operation runs, which gives `closed`, `delete`.
            // `operationToConfirm` is a constant of this render, so it still holds the operation
            // after `closePrompt` has reset the state.
            closePrompt();
            operationToConfirm.onPress?.();
          }}
          positiveClickStr={operationToConfirm.confirmContent?.cancelText}
          positiveColor={ColorPalette.f686666}
          positiveClick={closePrompt}
        />
      </ModalFrame>
    );
  }
  return (
    <ModalFrame
      key="operations"
      placement="bottom"
      label={i18nt('plant_detail108')}
      onPressBackdrop={onCancel}
      onBackKey={onCancel}
    >
      <ScrollView style={styles.groups} bounces={false}>
        {operationList.map((group, groupIndex) => (
          <View key={groupIndex} style={styles.card}>
            {group.map((operation, index) => (
              <View key={index}>
                {index > 0 && <HorizontalSeparator />}
                <SheetRow
                  title={operation.title}
                  color={getColor(operation)}
                  onPress={() => choose(operation)}
                />
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.card}>
        <SheetRow title={i18nt('all13')} color={ColorPalette.f686666} onPress={onCancel} />
      </View>
      <View style={{height: insets.bottom}} />
    </ModalFrame>
  );
}

/**
 * `highlightColor` counts only together with `isHighlight`. An operation with just
 * `highlightColor` keeps the normal text colour, and one with just `isHighlight` gets the theme
 * colour.
 */
const getColor = ({isHighlight, highlightColor}: Operation) =>
  isHighlight ? (highlightColor ?? ThemePalette.themeColor) : ColorPalette.f3E3A39;

const SheetRow = ({title, color, onPress}: {title: string; color: string; onPress: () => void}) => (
  <SubTouchableOpacity style={styles.row} onPress={onPress}>
    <SubText t17 color={color} style={styles.title}>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * `groups` is as high as its content but may shrink, and then scrolls. The cancel card outside the
 * `ScrollView` does not shrink, so a long list cannot push it out.
 */
const styles = StyleSheet.create({
  groups: {flexGrow: 0, flexShrink: 1},
  card: {
    marginHorizontal: scaleSize(8),
    marginBottom: scaleSize(8),
    borderRadius: scaleSize(8),
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
  },
  row: {
    minHeight: scaleSize(52),
    justifyContent: 'center',
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(12),
  },
  title: {textAlign: 'center'},
});
