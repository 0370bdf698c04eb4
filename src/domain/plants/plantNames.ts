/** Names of plants as people have typed them, made fit for a single line. */

/** What is not a text passes unchanged. */
export const normalizePlantName = <Name>(name: Name): Name | string =>
  typeof name === 'string' ? name.replaceAll('\n', ' ').trim() : name;
