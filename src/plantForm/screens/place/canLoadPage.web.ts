/**
 * Returns whether a page can be loaded. An iframe does not report a failure: it shows the error page of the browser or
 * of the server. If the server does not allow the application to read the response, any response counts as a success.
 */
export async function canLoadPage(address: string): Promise<boolean> {
  try {
    const {status} = await fetch(address).catch(() => fetch(address, {mode: 'no-cors'}));
    return status < 400;
  } catch {
    return false;
  }
}
