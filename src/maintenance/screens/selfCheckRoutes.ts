/** The self-check of the grid protection. */
export const selfCheckRoutes = {};
