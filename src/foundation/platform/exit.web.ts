/** Replaces the application by an empty page, because a web page cannot close itself. */
export const exitApp = (): void => window.location.replace('about:blank');
