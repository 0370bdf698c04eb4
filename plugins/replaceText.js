/**
 * Replaces a text in a file of a native project, unless an earlier run has already replaced it. Throws an error if the
 * file does not contain the text, because the application would otherwise be built without the change.
 */
module.exports = (file, before, after, name = 'The native project') => {
  const {contents} = file.modResults;
  if (contents.includes(after)) return file;
  if (!contents.includes(before))
    throw new Error(`${name} no longer contains the text to replace: ${before}`);
  file.modResults.contents = contents.replace(before, after);
  return file;
};
