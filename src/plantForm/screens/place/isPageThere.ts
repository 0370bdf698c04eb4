/** Whether a page can be loaded. On phones the web view itself reports what it cannot load. */
export const isPageThere = async (_address: string): Promise<boolean> => true;
