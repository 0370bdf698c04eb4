/** Saves the content of a URL in the download folder of the browser. */
export function download(url: string, fileName: string) {
  const link = document.createElement('a');
  link.href = url;
  link.download = fileName;
  link.click();
}
