import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {showPlantTip} from '@/ui/dialogs/ModalPlantTip';
import {IconButton} from './IconButton';

type TipButtonProps = {
  /** The title that is explained, for screen readers. */
  subject: string;
  /** The title of the explanation. */
  title?: string;
  content: string;
};

/** A question mark after a title. A press opens an explanation. */
export const TipButton = ({subject, title, content}: TipButtonProps) => (
  <IconButton
    icon="interpretation"
    label={`${subject}: ?`}
    iconProps={{size: scaleSize(16), color: ColorPalette.f92959C}}
    onPress={() => showPlantTip({title, content})}
  />
);
