/** `show` replaces the whole application by a final page, because an iPhone application cannot exit. */
export const closingPageRef: {current: {show(): void} | null} = {current: null};
