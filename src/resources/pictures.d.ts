/** Importing an image file returns a value for the `source` of an `Image`. */
declare module '*.png' {
  import type {ImageRequireSource} from 'react-native';

  const picture: ImageRequireSource;
  export default picture;
}
