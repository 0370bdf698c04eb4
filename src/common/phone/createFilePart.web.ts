/** Creates the part of a form that contains a picture. In browsers, `path` is a `blob:` or `data:` URL. */
export const createFilePart = async (path: string, name: string, type: string): Promise<Blob> => {
  const picture = await fetch(path);
  return new File([await picture.blob()], name, {type});
};
