/** The `renderScrollComponent` of `RefreshListView`. Phones use the default of `FlatList`. */
export const renderScrollComponent = undefined;
