/** The pages that put a plant on record. */
export const plantFormRoutes = {};
