import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The same for the same text, which nobody can read in it. */
export const hashOf = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));
