import {sha256} from '@noble/hashes/sha2.js';
import {bytesToHex, utf8ToBytes} from '@noble/hashes/utils.js';

/** Returns the SHA-256 digest of a text in lower-case hexadecimal digits. Requests contain passwords in this form. */
export const sha256Hex = (text: string): string => bytesToHex(sha256(utf8ToBytes(text)));
