/** Phones name the page that opens by themselves. */
export function usePageFocus(): void {}
