import {File} from 'expo-file-system';

/** Creates the part of a form that contains a file on the phone. The file is read when the request is sent. */
export const createFilePart = async (path: string, name: string, type: string): Promise<Blob> => {
  const file = new File(path);
  // `File` itself cannot be used, because its name is always the one in the path.
  return {name, type, bytes: () => file.bytes()} as unknown as Blob;
};
