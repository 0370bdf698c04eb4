/** Where a plant stands: the map, the search of a place, and the page with all facts of a plant. */
export const placeRoutes = {};
