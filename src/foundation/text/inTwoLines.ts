/** A short title broken at the blank that leaves the narrowest text, for places where many stand side by side. */
export function inTwoLines(title: string): string {
  const longerLine = (blank: number) => Math.max(blank, title.length - blank - 1);
  const [best] = [...title.matchAll(/ /g)]
    .map(({index}) => index)
    .sort((one, other) => longerLine(one) - longerLine(other));
  return best === undefined ? title : `${title.slice(0, best)}\n${title.slice(best + 1)}`;
}
