/**
 * Changes a text file of a native project. It stays as it is when an earlier run has changed it; a file that has
 * lost the place stops the build, which would otherwise go out without the change.
 */
module.exports = (file, before, after, name = 'The native project') => {
  const {contents} = file.modResults;
  if (contents.includes(after)) return file;
  if (!contents.includes(before)) throw new Error(`${name} no longer holds what to replace: ${before}`);
  file.modResults.contents = contents.replace(before, after);
  return file;
};
