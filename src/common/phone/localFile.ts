/** A file of this phone as the part of a form. The request reads its bytes when it is sent. */
import {File} from 'expo-file-system';

export const localFile = async (path: string, name: string, type: string): Promise<Blob> => {
  const file = new File(path);
  // A file takes its name from its path, and the service wants another one.
  return {name, type, bytes: () => file.bytes()} as unknown as Blob;
};
