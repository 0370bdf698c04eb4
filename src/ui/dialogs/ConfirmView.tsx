/** The card of a question: title, explanation, a smaller remark and up to two answers. */
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {cardTextStyles, DialogCard} from './DialogCard';
import {DialogTitle} from './DialogTitle';

export type ConfirmViewProps = {
  title?: string;
  content?: string;
  tip?: string;
  positiveClickStr?: string;
  negativeClickStr?: string;
  /** A button exists only with its handler. */
  positiveClick?: () => void;
  negativeClick?: () => void;
  positiveColor?: string;
  negativeColor?: string;
};

export function ConfirmView({title, content, tip, ...answers}: ConfirmViewProps) {
  const {positiveClick, negativeClick} = answers;
  return (
    <DialogCard
      negative={
        negativeClick && {
          text: answers.negativeClickStr ?? i18nt('all13'),
          color: answers.negativeColor,
          onPress: negativeClick,
        }
      }
      positive={
        positiveClick && {
          text: answers.positiveClickStr ?? i18nt('comfirm_54_1_1'),
          color: answers.positiveColor,
          onPress: positiveClick,
        }
      }
    >
      <DialogTitle style={cardTextStyles.title}>{title ?? i18nt('comfirm_54_1_0')}</DialogTitle>
      {isText(content) && (
        <SubText t14 color={ColorPalette.f686666} style={cardTextStyles.content}>
          {content}
        </SubText>
      )}
      {isText(tip) && (
        <SubText t13 style={cardTextStyles.content}>
          {tip}
        </SubText>
      )}
    </DialogCard>
  );
}

/** Messages of the service arrive here as they are, and not all are texts. */
const isText = (text: unknown): text is string => typeof text === 'string' && text.length > 0;
