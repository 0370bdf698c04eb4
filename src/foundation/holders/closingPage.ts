/** Takes the place of everything drawn, where the platform lets no application end itself. The root mounts it. */
export const closingPageRef: {current: {show(): void} | null} = {current: null};
