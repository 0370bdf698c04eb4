/** Empty, because only a browser needs the key handlers of `buttonKeys.web.ts`. */
export {};
