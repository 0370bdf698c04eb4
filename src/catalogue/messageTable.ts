/** What a message table is. The English one is whole and names the keys; the others may lack any of them. */
import type {english} from './english';

export type MessageKey = keyof typeof english;
export type MessageTable = Readonly<Partial<Record<MessageKey, string>>>;
