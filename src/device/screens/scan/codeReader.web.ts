/** Lets the browser read bar codes with a file of this application, instead of one fetched from elsewhere. */
import {Asset} from 'expo-asset';
import {prepareZXingModule} from 'barcode-detector';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

export function prepareCodeReader(): void {
  const {uri} = Asset.fromModule(reader);
  prepareZXingModule({overrides: {locateFile: () => uri}});
}
