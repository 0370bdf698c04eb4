/** The phone's storage for secrets, as unit tests see it. */
const kept = new Map<string, string>();

export const getItemAsync = async (key: string) => kept.get(key) ?? null;
export const setItemAsync = async (key: string, text: string) => void kept.set(key, text);
export const deleteItemAsync = async (key: string) => void kept.delete(key);
