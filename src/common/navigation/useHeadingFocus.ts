/** Does nothing on phones, where screen readers read out a new page automatically. */
export function useHeadingFocus(): void {}
