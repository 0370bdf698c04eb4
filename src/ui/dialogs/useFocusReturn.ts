/** Phones bring a screen reader back to its place by themselves when a dialog closes. */
export function useFocusReturn() {}
