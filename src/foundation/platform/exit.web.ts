/** Leaves the application. A page cannot close itself, so an empty one takes its place. */
export const exitApp = (): void => window.location.replace('about:blank');
