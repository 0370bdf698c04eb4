/**
 * Loads the application, except for the agreement, which is already loaded. On phones, all code is in the same bundle.
 */
export const importApplication = () => import('./Application');
