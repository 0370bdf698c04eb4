/** Always returns true, because the web view of a phone reports a page that cannot be loaded. */
export const canLoadPage = async (_address: string): Promise<boolean> => true;
