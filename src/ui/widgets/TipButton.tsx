/** The question mark behind the name of something. It opens an explanation. */
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {showPlantTip} from '@/ui/dialogs/ModalPlantTip';
import {IconButton} from './IconButton';

type TipButtonProps = {
  /** What is explained. */
  subject: string;
  /** Stands above the explanation. */
  title?: string;
  content: string;
};

export const TipButton = ({subject, title, content}: TipButtonProps) => (
  <IconButton
    icon="interpretation"
    label={`${subject}: ?`}
    iconProps={{size: scaleSize(16), color: ColorPalette.f92959C}}
    onPress={() => showPlantTip({title, content})}
  />
);
