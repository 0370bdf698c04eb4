import {Asset} from 'expo-asset';
import {prepareZXingModule} from 'barcode-detector';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

/**
 * Makes the browser's barcode reader load its WebAssembly file from this application. By default, it would download
 * the file from another server.
 */
export function prepareBarcodeReader(): void {
  const {uri} = Asset.fromModule(reader);
  prepareZXingModule({overrides: {locateFile: () => uri}});
}
