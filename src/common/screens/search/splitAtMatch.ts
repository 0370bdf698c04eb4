/** Cuts a text around the first place where a keyword stands in it, in capitals or not. */
export function splitAtMatch(text: string, keyword: string): [before: string, match: string, after: string] {
  const literally = keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  // Comparing in lower case would count wrongly: some capitals become two characters.
  const found = new RegExp(literally, 'i').exec(text);
  if (!keyword || !found) return [text, '', ''];
  const end = found.index + found[0].length;
  return [text.slice(0, found.index), found[0], text.slice(end)];
}
