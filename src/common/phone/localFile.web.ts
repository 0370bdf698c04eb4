/** A picture that the user chose in the browser, as the part of a form. */
export const localFile = async (path: string, name: string, type: string): Promise<Blob> => {
  const picture = await fetch(path);
  return new File([await picture.blob()], name, {type});
};
