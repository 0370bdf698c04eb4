/**
 * Whether a page can be loaded. In place of one that cannot, a frame shows a page of the browser or what the service
 * says to machines, and tells nobody. An answer that may not be read from here is one all the same.
 */
export async function isPageThere(address: string): Promise<boolean> {
  try {
    const {status} = await fetch(address).catch(() => fetch(address, {mode: 'no-cors'}));
    return status < 400;
  } catch {
    return false;
  }
}
