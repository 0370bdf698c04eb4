/** What a list scrolls in. Phones have the right one by themselves. */
export const renderScroller = undefined;
