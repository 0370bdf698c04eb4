/** The font of drawn texts: a browser would take one with serifs. */
export const labelFamily = 'system-ui, -apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';
