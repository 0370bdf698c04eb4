/** Reads the screens that follow the first page. A phone has them in its one bundle. */
export const importFurther = () => import('./FurtherScreens');
