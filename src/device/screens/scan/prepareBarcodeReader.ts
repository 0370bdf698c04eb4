/** Does nothing on phones, because their systems can read barcodes. */
export const prepareBarcodeReader = (): void => {};
