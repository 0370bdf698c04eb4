/** Splits a text at the first match of a keyword, ignoring upper and lower case. */
export function splitAtMatch(text: string, keyword: string): [before: string, match: string, after: string] {
  const escapedKeyword = keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  // Do not search in the lower-case text: some letters, such as "İ", become longer, so the index would be wrong.
  const found = new RegExp(escapedKeyword, 'i').exec(text);
  if (!keyword || !found) return [text, '', ''];
  const end = found.index + found[0].length;
  return [text.slice(0, found.index), found[0], text.slice(end)];
}
