/** Only a browser needs help with the space key. */
export {};
