/** Reads what follows the first text. A phone has it in its one bundle. */
export const importApplication = () => import('./Application');
