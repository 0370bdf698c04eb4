import {SubText, type SubTextProps} from '@/ui/text/SubText';
import {splitAtMatch} from './splitAtMatch';

type HighlightedTextProps = Omit<SubTextProps, 'children'> & {text: string; keyword: string};

/** A search result whose first match with the keyword is shown in the theme colour. */
export function HighlightedText({text, keyword, numberOfLines, ...look}: HighlightedTextProps) {
  const [before, match, after] = splitAtMatch(text, keyword);
  return (
    <SubText {...look} numberOfLines={numberOfLines}>
      {before}
      {match !== '' && (
        <SubText {...look} theme>
          {match}
        </SubText>
      )}
      {after}
    </SubText>
  );
}
