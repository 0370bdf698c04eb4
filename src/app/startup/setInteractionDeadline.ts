/** Does nothing on phones, where lists do not wait for an idle browser. */
export const setInteractionDeadline = () => undefined;
