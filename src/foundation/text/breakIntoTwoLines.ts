/** Breaks a short title at the space nearest to its middle, so that several titles fit side by side. */
export function breakIntoTwoLines(title: string): string {
  const getLongerLineLength = (space: number) => Math.max(space, title.length - space - 1);
  const [best] = [...title.matchAll(/ /g)]
    .map(({index}) => index)
    .sort((one, other) => getLongerLineLength(one) - getLongerLineLength(other));
  return best === undefined ? title : `${title.slice(0, best)}\n${title.slice(best + 1)}`;
}
