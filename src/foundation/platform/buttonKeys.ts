/** Only a browser needs help with the keys that press buttons. */
export {};
