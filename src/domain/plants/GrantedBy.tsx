/** Who has opened a foreign plant to the account. What the account may do there stands below. */
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

/** Stands in the sentence for the name. */
const PLACE = 'XX';

export function GrantedBy({name}: {name: string | undefined}) {
  const [before, after] = i18nt('plant600').split(PLACE);
  return (
    <SubText t14 color={ColorPalette.f707487}>
      {before}
      {after !== undefined && (
        <SubText bold>{`${name || Constant.NO_DATA_SHOW} (${i18nt('manage302')})`}</SubText>
      )}
      {after}
    </SubText>
  );
}
