/** An imported picture is a handle for the source of an image. */
declare module '*.png' {
  import type {ImageRequireSource} from 'react-native';

  const picture: ImageRequireSource;
  export default picture;
}
