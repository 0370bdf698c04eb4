import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {DialogCard, dialogTextStyles} from './DialogCard';
import {DialogTitle} from './DialogTitle';

export type ConfirmViewProps = {
  title?: string;
  content?: string;
  tip?: string;
  positiveClickStr?: string;
  negativeClickStr?: string;
  /** A button is shown only if its handler is set. */
  positiveClick?: () => void;
  negativeClick?: () => void;
  positiveColor?: string;
  negativeColor?: string;
};

/** The content of a `ConfirmDialog`: a title, a text, a smaller note and up to two buttons. */
export function ConfirmView({title, content, tip, ...buttons}: ConfirmViewProps) {
  const {positiveClick, negativeClick} = buttons;
  return (
    <DialogCard
      negative={
        negativeClick && {
          text: buttons.negativeClickStr ?? i18nt('all13'),
          color: buttons.negativeColor,
          onPress: negativeClick,
        }
      }
      positive={
        positiveClick && {
          text: buttons.positiveClickStr ?? i18nt('comfirm_54_1_1'),
          color: buttons.positiveColor,
          onPress: positiveClick,
        }
      }
    >
      <DialogTitle style={dialogTextStyles.title}>{title ?? i18nt('comfirm_54_1_0')}</DialogTitle>
      {isText(content) && (
        <SubText t14 color={ColorPalette.f686666} style={dialogTextStyles.content}>
          {content}
        </SubText>
      )}
      {isText(tip) && (
        <SubText t13 style={dialogTextStyles.content}>
          {tip}
        </SubText>
      )}
    </DialogCard>
  );
}

/** Some callers pass an error message from the service, which may be an object instead of a text. */
const isText = (text: unknown): text is string => typeof text === 'string' && text.length > 0;
