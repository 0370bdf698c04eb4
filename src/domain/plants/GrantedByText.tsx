import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

const NAME_PLACEHOLDER = 'XX';

/** A sentence that names the account which gave the user access to a plant. */
export function GrantedByText({name}: {name: string | undefined}) {
  const [before, after] = i18nt('plant600').split(NAME_PLACEHOLDER);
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
