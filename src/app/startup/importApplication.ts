/** Loads the code that the agreement does not need. On phones, it is part of the same bundle. */
export const importApplication = () => import('./Application');
