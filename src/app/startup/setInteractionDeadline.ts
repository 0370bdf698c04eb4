/** On phones, lists do not wait for an idle browser. */
export const setInteractionDeadline = () => undefined;
