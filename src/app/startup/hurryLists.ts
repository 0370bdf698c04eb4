/** On phones lists wait for nothing that may never come. */
export const hurryLists = () => undefined;
