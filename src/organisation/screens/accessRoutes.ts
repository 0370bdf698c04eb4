/** Who may do what with a plant. */
export const accessRoutes = {};
